using Nimbril;

public sealed record DamagedDelayTime(float Matching = 1, float Special = 1)
{
    public float GetDelayTime(DamageType damageType) => damageType switch
    {
        DamageType.Matching or DamageType.MatchingAdjacent => Matching,
        DamageType.TowTruck or DamageType.PoliceCar => Special,
        _ => 0,
    };
}
