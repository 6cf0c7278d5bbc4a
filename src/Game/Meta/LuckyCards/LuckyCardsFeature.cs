namespace Nimbril;

internal sealed class LuckyCardsFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.LuckyCards, 22, TextID.Title_Lucky_Cards, TextID.Lucky_Cards_Desc);

    public override bool IsOn => true;

    public override string Icon => "cards";
}
