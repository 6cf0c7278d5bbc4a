using Engine;
using Nimbril;

/// <summary>Marks a control that a step of the dialogue points at. It stands in front of the dialogue until it is pressed.</summary>
public sealed class MarkingStepTutorial : Component
{
    private bool _isMarked;

    public TutorialStepID StepID { get; set; } = TutorialStepID.Non;

    public bool FlipHand { get; set; }

    /// <summary>What the press does after the step's own callback; null if that callback does it all.</summary>
    public Callback? OnClick { get; set; }

    protected override void OnEnabled() => Messenger.AddListener<TutorialStepID>(EventID.SetTutorialStep, OnStep);

    protected override void OnDisabled() => Messenger.RemoveListener<TutorialStepID>(EventID.SetTutorialStep, OnStep);

    private void OnStep(TutorialStepID step)
    {
        if (_isMarked && step == TutorialStepID.Non)
            Unmark();
        if (step != StepID || step == TutorialStepID.Non || PanelHelper.GetDialogue() is not DialogueManager dialogue)
            return;
        _isMarked = true;
        gameObject.OverrideUISortingOrder(SortingOrders.SortingOrderButtonTutorial);
        dialogue.SetButtonPosition(gameObject.Rect!, OnClickButton, FlipHand);
    }

    private void OnClickButton()
    {
        if (!this.Exists())
            return;
        Unmark();
        OnClick?.Invoke();
    }

    private void Unmark()
    {
        _isMarked = false;
        GetComponent<Canvas>()?.Destroy();
    }
}
