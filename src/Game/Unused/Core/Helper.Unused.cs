using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>Nothing in the game uses these.</content>
public static partial class Helper
{
    public static string[] GetNames(string format, int from, int to)
        => Array.ConvertAll(GetValues(from, to), value => string.Format(format, value));

    /// <summary>Calls back for each element with its index until the answer is true.</summary>
    public static void Browse<T>(IReadOnlyList<T>? items, Func<T, int, bool>? callback)
        => Pellwright.Helper.Browse(items, callback);

    public static void BrowseReverse<T>(IReadOnlyList<T>? items, Func<T, int, bool>? callback)
        => Pellwright.Helper.BrowseReverse(items, callback);

    public static T[]? CopyArray<T>(T[]? a) => a?.ToArray();
    public static T[] CreateArray<T>(T[]? a1, T[]? a2) => [.. a1 ?? [], .. a2 ?? []];

    /// <summary>Grows the array, keeping its elements; it never shrinks.</summary>
    public static void Expand<T>(ref T[]? a, int newSize)
    {
        if (a is null || a.Length < newSize)
            Array.Resize(ref a, newSize);
    }

    public static int GetEnumCount<T>() where T : struct, Enum => Enum.GetNames<T>().Length;

    /// <summary>Measured in steps, each a fraction of the curve: 0.01 is fine.</summary>
    public static float GetQuadBezierLength(Vector3 startPos, Vector3 controlPos, Vector3 endPos, float timeStep)
    {
        var (sum, previous) = (0f, startPos);
        for (var t = timeStep; t < 1; t += timeStep)
            Advance(GetQuadBezierPoint(startPos, controlPos, endPos, t), ref previous, ref sum);
        return sum + GetDistance(previous, endPos);
    }

    /// <summary>From corner to corner, in inches.</summary>
    private const float SmallestTablet = 6.5f;

    private const float DoubleTouchSeconds = 0.5f;
    private const float ForgottenTouchSeconds = 5;
    public static string DeviceID2 => DeviceID;

    /// <summary>Whether the screen was a large one when somebody first asked.</summary>
    public static bool IsTablet()
    {
        LazyInit();
        return _isTablet.Value!.Value;
    }

    public static void LazyInit() => _isTablet.Value ??= float.Hypot(Screen.Width, Screen.Height) / Device.DotsPerInch > SmallestTablet;
    public static bool IsMainThread() => true;
    public static bool IsEditorSimulator() => false;
    public static void QuitApp() => Device.Quit();
    public static void ReloadScene() => TransitionManager.ReloadScene();

    /// <summary>Whether this touch and the one before are a double touch.</summary>
    /// <param name="lastTime">The caller keeps it for the next time; below 0 at first.</param>
    public static bool CheckDoubleTouch(ref float lastTime)
    {
        var pause = Clock.Time - lastTime;
        var isFirst = lastTime < 0 || pause > ForgottenTouchSeconds;
        lastTime = isFirst ? Clock.Time : -1;
        return !isFirst && pause < DoubleTouchSeconds;
    }

    /// <summary>Of the first group in or below the object, else of the first renderer.</summary>
    public static void SetSortingOrder(GameObject go, int sortingOrder)
    {
        if ((go.GetComponentInChildren<SortingGroup>() ?? (ISorted?)go.GetComponentInChildren<Renderer>()) is { } sorted)
            sorted.SortingOrder = sortingOrder;
    }

    /// <summary>An empty object at the world's origin, wherever its parent is.</summary>
    public static GameObject CreateGameObject(string name, Transform? parent) => Attach(new GameObject(name), parent);

    /// <summary>An empty rectangle in the middle of its parent.</summary>
    public static GameObject CreateRectTransform(string name, Transform? parent)
    {
        var created = Attach(GameObject.CreateRect(name), parent);
        created.Layer = LayerMasks.UI;
        created.Rect!.AnchoredPosition = Vector2.Zero;
        return created;
    }

    public static GameObject CreateRectTransform(string name, Canvas? canvas) => CreateRectTransform(name, canvas.OrNull()?.transform);

    private static GameObject Attach(GameObject go, Transform? parent)
    {
        go.transform.SetParent(parent);
        go.transform.ResetScale();
        return go;
    }

    /// <summary>The first that a root object of the active scene has itself.</summary>
    public static T? FindRootComponent<T>() where T : class => Find(static root => root.GetComponent<T>());

    public static float RandomWithDelta(float value, float delta) => Chance.Range(value - delta, value + delta);

    /// <summary>The same in an array of <paramref name="total"/>, which is made when the given one isn't.</summary>
    public static void MakeRandomIndices(ref int[]? indices, int total)
    {
        if (indices?.Length != total)
            indices = new int[total];
        MakeRandomIndices(indices);
    }

    public static void MakeRandomLevels(ref int[]? levels, int total)
    {
        if (levels?.Length != total)
            levels = new int[total];
        MakeRandomLevels(levels);
    }

    public static List<string> GetRandomUserNames(int count)
        => [.. Enumerable.Range(0, count).Select(_ => PickUserName(LanguageType.English))];

    /// <summary>For developers: logs the length of every made-up name, and a name that is too long as an error.</summary>
    public static void VerifyUserNames()
    {
        (string Name, IEnumerable<string> Names)[] lists =
        [
            (nameof(_userEnglishes), _userEnglishes), (nameof(_userJapans), _userJapans), (nameof(_userFrenches), _userFrenches),
            (nameof(_userGermans), _userGermans), (nameof(_userKoreans), _userKoreans), (nameof(_userRussians), _userRussians),
            (nameof(_userChineseSimplifieds), _userChineseSimplifieds), (nameof(_userSpanishes), _userSpanishes),
        ];
        foreach (var (index, list) in lists.Index())
        {
            if (index > 0)
                Log.Info(new string('=', 42));
            Log.Info(list.Name);
            VerifyUserNames(list.Names);
        }
    }

    public static void VerifyUserNames(IEnumerable<string> userNames)
    {
        foreach (var name in userNames)
        {
            if (name.Length > Configs.MaxCharacterUserName)
                Log.Error(name);
            else
                Log.Info($"{name.Length}");
        }
    }
}
