/*
 * Checks how holds on UserInput block taps and when they end. A button that counts its clicks sits
 * on a canvas, and CanTap taps it for real, so the tests measure what a player could do as well as
 * the Enabled flag. The popup tests add popups, which use the same input while they open and
 * close.
 */
using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class UserInputTests : PopupTest
{
    private readonly GameObject _button;
    private int _clicks;

    public UserInputTests()
    {
        _button = GameObject.CreateRect("Canvas").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>()
            .RectChild("Button").Image(Color.White).With<CommonButton>(button => button.UseFastClick = true);
        _button.GetComponent<CommonButton>()!.AddListener(() => _clicks++);
        Step();
    }

    private bool CanTap()
    {
        var before = _clicks;
        Tap(_button);
        // Compares the flag with the real outcome on each call, so a test fails if the two ever
        // disagree.
        Assert.Equal(UserInput.Enabled, _clicks > before);
        return _clicks > before;
    }

    [Fact]
    public void Nothing_can_be_touched_until_the_last_holder_lets_go()
    {
        Assert.True(CanTap());
        var (first, second) = (UserInput.Hold(), UserInput.Hold());
        second.Dispose();
        // Disposing the same hold twice must count once; otherwise it would also release the first
        // holder.
        second.Dispose();
        Assert.False(CanTap());
        first.Dispose();
        Assert.True(CanTap());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_holder_that_is_destroyed_or_hidden_lets_go_for_good(bool destroys)
    {
        var holder = new GameObject("Holder");
        UserInput.Hold(holder.transform);
        Assert.False(CanTap());
        if (destroys)
            holder.Destroy();
        else
            holder.SetActive(false);
        Step();
        Assert.True(CanTap());
        if (!destroys)
            holder.SetActive(true);
        // Showing the holder again must not bring its hold back.
        Assert.True(CanTap());
    }

    /// <summary>Whoever holds the input may be waiting for the player's answer.</summary>
    [Fact]
    public void A_popup_in_front_of_the_holder_can_be_used_and_gives_nothing_back_to_what_lies_behind()
    {
        var hold = UserInput.Hold();
        var diary = Get<IDiary>();
        diary.OpenPopup();
        Settle();
        // The hold is still in place, but the opened popup lies in front of it and may be used.
        // Once it has closed, the button behind is blocked again until the hold is disposed.
        Assert.True(UserInput.Enabled);
        Tap(Part(diary, "CloseButton"));
        Settle();
        Assert.False(diary.gameObject.ActiveSelf);
        Assert.False(CanTap());
        hold.Dispose();
        Assert.True(CanTap());
    }

    [Fact]
    public void The_first_of_two_popups_to_be_there_leaves_the_input_to_the_other()
    {
        var (diary, question) = (Get<IDiary>(), Get<IPopupConfirmOption>());
        diary.OpenPopup();
        // The head start of 0.1 seconds makes the diary finish opening first, while the question
        // is still animating.
        Wait(0.1);
        question.OnShowPopup("Leave?", "", null, null, "Yes", "No", null);
        while (diary.GetComponent<IPopupBehaviour>()!.IsBlockByAnimation)
            Step();
        Assert.True(question.GetComponent<IPopupBehaviour>()!.IsBlockByAnimation);
        // Closing starts during the opening animation. Input must stay off in each frame until the
        // popup is gone, then come back.
        question.ClosePopup();
        for (; question.gameObject.ActiveSelf; Step())
            Assert.False(UserInput.Enabled);
        Assert.True(UserInput.Enabled);
    }
}
