namespace Nimbril;

public sealed partial class Manager
{
    /// <summary>After the account has changed: the home screen must not celebrate what the player before has won.</summary>
    public void OnChangeUser()
    {
        if (!GamePrefs.Initialized)
            return;
        MainMenu.NewLevel = false;
        MainMenu.NextLevel = 0;
        StarChest.PreStarNumber = GamePrefs.ChestStars;
    }
}
