/*
 * Pairs two objects, either possibly missing, and picks one by flag.
 */
using Engine;

public sealed record DoubleGameObject(GameObject? Object1, GameObject? Object2)
{
    public GameObject? Get(bool isObject1) => isObject1 ? Object1 : Object2;
}
