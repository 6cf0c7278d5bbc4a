using Engine;

namespace Nimbril;

public sealed class ChangeNameListener : Component
{
    protected override void OnStarted() => Messenger.AddListener<string>(EventID.ChangeUserName, Show);

    protected override void OnRemoved() => Messenger.RemoveListener<string>(EventID.ChangeUserName, Show);

    private void Show(string name) => GetComponent<ISetRankingUserName>()?.SetUserName(name, UserNameType.Default);
}
