/*
 * Passes on the engine's sorting layers, read anew at each access.
 */
using Engine;

public static class SortingLayers
{
    public static int DefaultID => SortingLayer.Default;

    public static int EffectID => SortingLayer.Effect;

    public static int UIID => SortingLayer.Ui;
}
