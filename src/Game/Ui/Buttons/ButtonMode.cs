using Nimbril;

namespace Pellwright;

/// <summary>A tutorial can let one button react and no other.</summary>
internal static class ButtonMode
{
    /// <summary>Tells everybody only what is new: toggles restore on an end what they kept at the beginning.</summary>
    public static void Set(bool isBlocking)
    {
        if (UserInput.BlockOtherButtons == isBlocking)
            return;
        UserInput.BlockOtherButtons = isBlocking;
        Messenger.Broadcast(EventID.BlockOtherButtons, isBlocking);
    }
}
