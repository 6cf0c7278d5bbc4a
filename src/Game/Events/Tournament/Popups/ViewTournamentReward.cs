using System.Numerics;
using Engine;
using Pellwright;
using Pellwright.Server;

namespace Nimbril;

public interface IViewTournamentReward
{
    /// <param name="position">In the world.</param>
    void OnViewReward(int rank, Vector3 position);
}

/// <summary>Shows the prize of a rank in the bubble on its object, which opens to the left of the gift.</summary>
public sealed class ViewTournamentReward : Component, IViewTournamentReward
{
    public void OnViewReward(int rank, Vector3 position)
    {
        if (ServerHelper.GetTournamentRewards(rank) is { Count: > 0 } rewards)
            GetComponent<IViewRewards>()!.OnViewReward(position, rewards, rank, ViewRewardLocation.Right);
    }
}
