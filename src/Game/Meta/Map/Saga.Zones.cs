using System;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <content>The three pieces, and what each of them shows.</content>
public sealed partial class Saga : IRollSagaListener, ICacheSender
{
    private const int ItemCount = 3;
    private const float ItemHeight = MapLayout.ZoneHeight;
    private const float LevelStep = ItemHeight / (Configs.AMOUNTLEVEL_PERMAP - 1);

    /// <summary>How far beyond the view things are made ready.</summary>
    private const float ViewMargin = 4;

    /// <summary>How much of the view the home screen's controls cover at the bottom.</summary>
    private const float BottomControls = 2.6f;

    private readonly Zone[] _zones = new Zone[ItemCount];
    private IGameObjectCacher _cacher = null!;
    private IUpdateSagaPosition _roll = null!;
    private Callback<ILevel> _setLevelData = null!;
    private Callback<int> _setSortingOrders = null!;
    private Callback<int> _selectLevel = null!;
    private Callback<int> _selectMasterLevel = null!;
    private Camera? _camera;
    private Zone? _zoneHasGate;
    private ISetSortingOrders? _gateOrders;
    private UnlockZone? _cloudUnlockZone;
    private int _topIndex;
    private int _bottomIndex;

    /// <summary>The zone above the top piece.</summary>
    private int _indexZone;
    private float _halfView;
    private bool _isScrolling;
    private bool _initCompleted;
    private bool? _isWinter;

    /// <summary>Decided once: a skin that comes while the map is open would change some of its zones only.</summary>
    private bool IsWinter => _isWinter ??= XmasAssetBundle.SagaBackground is not null;

    private float HalfView => _camera?.OrthographicSize ?? ItemHeight / 2;

    protected override void OnCreated()
    {
        (_cacher, _roll) = (GetComponent<IGameObjectCacher>()!, GetComponent<IUpdateSagaPosition>()!);
        // Made once, as they are handed on while the map scrolls.
        (_setLevelData, _setSortingOrders, _selectLevel) = (SetLevelData, SetSortingOrders, SelectLevel);
        _selectMasterLevel = level => OnShowMasterLevel(level, null);
    }

    public void OnSetBound()
    {
        if (!_initCompleted)
            InitZones();
    }

    private void InitZones()
    {
        _camera = Nimbril.SagaCamera.Current;
        CreateUserAvatar();
        var currentLevel = FindCurrentLevel();
        SetRollBound();
        _roll.SetPosition(-GetScrollPosition(currentLevel));
        _roll.OnUpdateItems = UpdateItems;
        (_bottomIndex, _topIndex, _indexZone) = (0, ItemCount - 1, Configs.GetZoneIndex(currentLevel) - 1);
        for (var i = 0; i < ItemCount; i++)
        {
            _zones[i] = Resources.Load<GameObject>(ZoneTemplate.Path)!.Copy(transform).GetComponent<Zone>()!;
            _zones[i].LocalPosition = new Vector2(0, ItemHeight * _indexZone);
            SetZoneData(_zones[i], _indexZone++);
        }
        FreeDistricts();
        _initCompleted = true;
        if (_canCollectStar)
            CheckCollectStar();
    }

    /// <summary>The level on which the map starts.</summary>
    private static int FindCurrentLevel()
    {
        var last = Configs.MAX_LEVEL;
        if (GamePrefs.CurrentLevel > last)
        {
            (GamePrefs.MaxLevel, GamePrefs.CurrentLevel) = (Math.Max(MaxLevel, last + 1), last);
            ForgetWin();
        }
        if (MainMenu.NextLevel >= 1 && MainGame.IsSagaLevel && !IsInfinityActive)
            return Math.Min(MainMenu.NextLevel, last);
        return IsOutOfLevel ? last : GamePrefs.CurrentLevel;
    }

    /// <summary>For scrolling only: as if the levels of a zone were spread evenly over its height.</summary>
    internal static float GetLevelPosition(int level)
        => ItemHeight * (Configs.GetZoneIndex(level) - 0.5f) + LevelStep * ((level - 1) % Configs.AMOUNTLEVEL_PERMAP);

    /// <summary>A player who has won every level looks at the master level's button.</summary>
    private static float GetScrollPosition(int level)
        => IsInfinityActive ? ItemHeight * (MaxZoneIndexUnlocked + 0.5f) : GetLevelPosition(level);

    private void SetRollBound()
    {
        _halfView = HalfView;
        var sagaHeight = _halfView + ViewMargin;
        _cacher.SetLimit(-sagaHeight, sagaHeight);
        _roll.OnSetBound(-ItemHeight * (MaxZoneIndexUnlocked + 2), ItemHeight / 2 - _halfView + BottomControls, sagaHeight, -sagaHeight);
    }

    public void GoToMaxLevel() => GoToLevel(Math.Min(MaxLevel, Configs.MAX_LEVEL), UserInput.HoldUntil(this, null), 3.5f);

    private void GoToLevel(int level, Callback callback, float speed) => _roll.GoToPosition(-GetScrollPosition(level), callback, speed);

    /// <summary>The window may change its form at any time.</summary>
    protected override void OnFrame()
    {
        if (!_initCompleted || _halfView == HalfView)
            return;
        SetRollBound();
        _roll.SetPosition(transform.Position.Y);
        UpdateItems(isBottomToTop: false, _halfView + ViewMargin - transform.Position.Y);
        OnRolling();
    }

    public void OnStartRolling() { }

    public void OnRolling() => _cacher.OnUpdate();

    public void OnRollComplete() { }

    private void UpdateItems(bool isBottomToTop, float limitY)
    {
        if (_isScrolling)
            return;
        _isScrolling = true;
        var before = _indexZone;
        if (isBottomToTop)
            RecycleBottomToTop(limitY);
        else
            RecycleTopToBottom(limitY);
        if (_indexZone != before)
            FreeDistricts();
        _isScrolling = false;
    }

    private void RecycleBottomToTop(float limitY)
    {
        while (_zones[_bottomIndex] is var piece && limitY > piece.LocalPosition.Y + piece.Size.Y / 2)
        {
            piece.LocalPosition = new Vector2(0, ItemHeight * _indexZone);
            SetZoneData(piece, _indexZone++);
            (_topIndex, _bottomIndex) = (_bottomIndex, (_bottomIndex + 1) % ItemCount);
        }
    }

    private void RecycleTopToBottom(float limitY)
    {
        while (_zones[_topIndex] is var piece && limitY < piece.LocalPosition.Y - piece.Size.Y / 2)
        {
            var indexZone = --_indexZone - ItemCount;
            piece.LocalPosition = new Vector2(0, ItemHeight * indexZone);
            SetZoneData(piece, indexZone);
            (_bottomIndex, _topIndex) = (_topIndex, (_topIndex + ItemCount - 1) % ItemCount);
        }
    }

    /// <summary>Each turn of the scrolling moves a piece to the other end, so one more zone is kept on both sides.</summary>
    private void FreeDistricts() => District.FreeAllBut(_indexZone - ItemCount - 1, _indexZone);

    protected override void OnRemoved()
    {
        base.OnRemoved();
        if (_isWinter == true)
            XmasAssetBundle.ClearBuildingDecos();
    }

    private void SetZoneData(Zone piece, int indexZone)
    {
        var maxZone = MaxZoneIndexUnlocked;
        _cacher.RemovePositions(piece.Id);
        _cacher.RemovePositions(piece.Clouds.Id);
        if (_zoneHasGate == piece)
            SetZoneGatePosition(null);
        piece.SetActiveMasterLevel(false);
        if (IsWinter)
            piece.SetData(indexZone, XmasAssetBundle.GetBuildingDeco(indexZone), _setLevelData);
        else
            piece.SetData(indexZone, _setLevelData);

        if (HasUnlockZone && !IsOutOfLevel)
        {
            if (indexZone == maxZone)
                CoverZone(piece);
        }
        else if (indexZone == maxZone + 1)
        {
            SetZoneGatePosition(piece);
        }
        else if (indexZone == maxZone && IsInfinityActive)
        {
            piece.SetMasterLevel(_selectMasterLevel);
            SetAvatarTarget(piece.IInfinityLevel);
        }

        piece.Clouds.gameObject.SetActive(indexZone > maxZone);
        if (indexZone > maxZone)
        {
            piece.Clouds.SetOrder(_levelOrder, _setSortingOrders);
            _cacher.AddPositions<ISagaCloudElement>(piece.Clouds, piece.Clouds.Positions, 5, 5);
        }
        else if (indexZone >= 0)
        {
            // The last zone need not be full.
            for (var i = 0; i < piece.LevelPositions.Count && piece.FirstLevel + i <= Configs.MAX_LEVEL; i++)
                _cacher.AddPosition<ILevelSaga>(piece, piece.LevelPositions[i], 1, 2);
        }
    }

    private void CoverZone(Zone piece)
    {
        if (_cloudUnlockZone is not null)
            return;
        _cloudUnlockZone = Resources.Load<GameObject>(UnlockZoneTemplate.Path)!.Copy(transform).GetComponent<UnlockZone>()!;
        _cloudUnlockZone.transform.LocalPosition = piece.transform.LocalPosition;
        RaiseAboveButtons();
    }

    /// <summary>Moves the gate to that piece; with null, takes it away.</summary>
    private void SetZoneGatePosition(Zone? piece)
    {
        _cacher.RemovePositions(Id);
        _zoneHasGate = piece;
        if (piece is not null)
            _cacher.AddPosition<IZoneGate>(this, piece.Clouds.GatePosition, 4, 4);
    }

    Vector2 ICacheSender.ToWorldPosition(Vector2 localPosition) => _zoneHasGate!.ToWorldPosition(localPosition);

    void ICacheSender.SetGameObject(GameObject gameObjectCache, Vector2 localPosition)
    {
        gameObjectCache.transform.Position = new Vector3(_zoneHasGate!.ToWorldPosition(localPosition), 0);
        // While the last zone lacks levels, no win opens the gate above it.
        gameObjectCache.GetComponent<IZoneGate>()!.SetOutOfLevel(GetLastLevel(MaxLevel) > Configs.MAX_LEVEL);
        _gateOrders = gameObjectCache.GetComponent<ISetSortingOrders>();
        RaiseAboveButtons();
    }

    /// <summary>Null while no piece shows that level's zone.</summary>
    private Zone? GetZone(int level) => Array.Find(_zones, piece => piece.FirstLevel == GetStartLevel(level));

    /// <summary>Null while that level can't be seen.</summary>
    internal ILevelSaga? GetButton(int level)
        => GetZone(level) is { } piece
            ? _cacher.GetGameObject(piece.Id, new Vector3(piece.GetLevelPosition(level), 0))?.GetComponent<ILevelSaga>()
            : null;
}
