using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;

/// <content>New stars fly in, and the first full chest is explained.</content>
public sealed partial class StarChest
{
    private const int MostFlyingStars = 3;
    private const float DelayNextStepTutorial = 0.25f;
    private const float DurationFadeAlpha = 0.2f;

    private readonly List<MovingStarItem> _movingStarItems = [];
    private Image _imageShadown = null!;

    private void BuildFlights()
    {
        // A canvas of its own lifts the stars out of the scrolling column.
        var above = gameObject.RectChild("NewStars")
            .With<Canvas>(static canvas => (canvas.OverridesSorting, canvas.SortingOrder) = (true, 5));
        _imageShadown = above.RectChild("Shadow").Hidden().Image(PopupBuilding.ShadeBlue.WithAlpha(0)).With<WindowCover>()
            .GetComponent<Image>()!;
        for (var i = 0; i < MostFlyingStars; i++)
            _movingStarItems.Add(above.RectChild("Star").Hidden().Image("icons/icon-star-full").Sized(130, 130)
                .AddComponent<MovingStarItem>());
    }

    /// <summary>Calls back when the new stars have landed and the tutorial, if one is due, is over.</summary>
    public void CheckCollectNewStars(Callback callback)
    {
        if (!RemoteConfig.ActiveStarChest || !GamePrefs.IsStarChestActive || !activeInHierarchy)
        {
            callback();
        }
        else if (PreStarNumber >= GamePrefs.ChestStars)
        {
            PreStarNumber = GamePrefs.ChestStars;
            ShowStars();
            CollectItemRewards.WhenLanded(() => CheckTutorial(callback));
        }
        else
        {
            var then = UserInput.HoldUntil(this, () => CheckTutorial(callback));
            this.DelayCallFunc(0.2f, () => MoveStars(Math.Min(GamePrefs.ChestStars - PreStarNumber, MostFlyingStars), then));
        }
    }

    private void MoveStars(int count, Callback then)
    {
        var landed = 0;
        _iconPackAnimation.enabled = false;
        _imageShadown.gameObject.SetActive(true);
        _imageShadown.FadeTo(0.5f, DurationFadeAlpha, RendererType.Image);
        this.PlayAction(Sequence.Create(0.15f, DelayCallFuncLoop.Create(0.15f, 1, 0.15f, count, index =>
            _movingStarItems[index].MoveItem(new Vector3(1.4f * (index - (count - 1) / 2f), -1, 0), transform, OnLanded))));

        void OnLanded()
        {
            PreStarNumber = ++landed < count ? PreStarNumber + 1 : GamePrefs.ChestStars;
            ShowStars();
            if (landed < count)
                return;
            _imageShadown.FadeTo(0, DurationFadeAlpha, RendererType.Image, () =>
            {
                _imageShadown.gameObject.SetActive(false);
                _iconPackAnimation.enabled = true;
                then();
            });
        }
    }

    private void CheckTutorial(Callback callback)
    {
        if (!IsFull || GamePrefs.IsFunctionUnlocked2(UnlockFunctionType.TutorialStarChest) || !MainMenu.Instance!.Visit.HasRoom)
        {
            callback();
            return;
        }
        MainMenu.Instance!.Visit.Note();
        PanelHelper.ShowTutorial(TutorialStepID.ButtonStarChest, TextID.Tutorial_Star_Chest, () =>
        {
            Messenger.AddListener<AnimationState>(EventID.EndAnimationDB, OnEndAnimation);
            Open(callback);
        }, isLeft: false, (int)CharacterAnimation.Happy, onLeave: () =>
        {
            GamePrefs.SetFunctionUnlocked(UnlockFunctionType.TutorialStarChest);
            callback();
        });
    }

    private static void OnEndAnimation(AnimationState state)
    {
        if (state != AnimationState.drop)
            return;
        Messenger.RemoveListener<AnimationState>(EventID.EndAnimationDB, OnEndAnimation);
        if (PanelHelper.GetInstance<IOpenChest>() is not PopupOpenChest chest)
            return;
        chest.DelayCallFunc(DelayNextStepTutorial, UserInput.HoldUntil(chest, ()
            => PanelHelper.ShowTutorial(TutorialStepID.ButtonOpenChest, TextID.Blank_Text, chest.Open, isLeft: true, 0, static () => { })));
    }
}
