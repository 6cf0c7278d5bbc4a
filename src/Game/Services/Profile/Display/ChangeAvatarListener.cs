using Engine;

namespace Nimbril;

// These keep the parts of their object up with the player's profile. They draw nothing before the first change.

public sealed class ChangeAvatarListener : Component
{
    protected override void OnStarted() => Messenger.AddListener(EventID.ChangeAvatar, Show);

    protected override void OnRemoved() => Messenger.RemoveListener(EventID.ChangeAvatar, Show);

    private void Show() => SetMyAvatar.Show(this);
}

public sealed class ChangeBorderListener : Component
{
    protected override void OnStarted() => Messenger.AddListener(EventID.ChangeAvatarBorder, Show);

    protected override void OnRemoved() => Messenger.RemoveListener(EventID.ChangeAvatarBorder, Show);

    private void Show() => SetMyAvatarBorder.Show(this);
}

public interface ISetRankingUserName
{
    void SetUserName(string userName, UserNameType userNameType);
}
