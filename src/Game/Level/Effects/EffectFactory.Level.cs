using Engine;

namespace Nimbril;

/// <content>The great moments of a level.</content>
public sealed partial class EffectFactory
{
    public GameObject? Siren => Load();

    public GameObject? PoliceHit => Load();

    public GameObject? MoveStar => Load();

    public GameObject? BonusBurst => Load();

    public GameObject? ConfettiCannons => Load();

    public GameObject? CoinFountain => Load();
}
