using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>
    /// The base of all scripts. A script sets up its board and queue with <c>Init</c>, places its things, and lists the steps
    /// of one pass. That happens once; the pass is then replayed, so whatever a step reads, it reads while it is built.
    /// Places are (row, column), with the deployers in the first and the last of each.
    /// </summary>
    public abstract partial class InfoController
    {
        /// <summary>Before and after every pass.</summary>
        private const float PassPause = 0.5f;

        private const float ShadeDuration = 0.1f;
        private const float PopInDuration = 0.5f;

        // From top to bottom, in world units.
        private const float QueueTop = 5.3f;
        private const float QueueGap = 1.1f;
        private const float BubbleGap = 1.6f;

        /// <summary>From the middle of the queue to the board beside it, in pixels of the design.</summary>
        private const float WideQueueRoom = 200;

        /// <summary>A wide window shows about as much as of a level, in world units.</summary>
        private const float WideView = 7;

        /// <summary>Below the board.</summary>
        private const float WideTextRoom = 2.2f;

        private readonly List<InfoEntity> _entities = [];
        private readonly List<IInfoProp> _props = [];
        private Info _info = null!;
        private InfoBoard _board = null!;
        private Callback? _closeCallback;
        private MoveController? _moveController;
        private MoveCarData[] _moveCars = [];
        private TutorialPopup? _bubble;
        private GameObject _hand = null!;
        private Animator _handAnimator = null!;
        private DeployHighlight _deployHighlight = null!;
        private bool _hiddenUI;

        /// <summary>How often the pass has begun.</summary>
        public int PassCount { get; private set; }

        protected InfoBoard Board => _board;

        protected static string RainbowBusName => TextManager.GetText(TextID.Joker_Name);

        protected static string TowTruckName => TextManager.GetText(TextID.Clown_Name);

        protected static string PoliceCarName => TextManager.GetText(TextID.Policecar_Name);

        /// <summary>The script itself.</summary>
        protected abstract ActionX CreateAction();

        /// <summary>Everything is hidden at its first place and as it was made, except for where a vehicle faces.</summary>
        protected virtual void Reset()
        {
            foreach (var entity in _entities)
                entity.Reset();
            foreach (var prop in _props)
                prop.Reset();
        }

        internal void Play(Info info, Callback closeCallback)
        {
            (_info, _board, _closeCallback) = (info, info.Board, closeCallback);
            try
            {
                Construct();
                var loop = CreateLoop(Sequence.Create(CallFunc.Create(() => PassCount++), CreateAction()), Reset);
                Reset();
                Play(info.Background, _board.gameObject, () => info.PlayAction(loop, UpdateType.LateUpdate));
                PopIn(_moveController!.gameObject, null);
                Log.Info($"Demonstration {GetType().Name}");
            }
            catch (Exception fault)
            {
                Log.Error($"The demonstration {GetType().Name} failed: {fault}");
                Skip();
            }
        }

        /// <summary>Fades the shade in and pops the board up, then calls back.</summary>
        public static void Play(GameObject background, GameObject board, Callback? callback)
        {
            var shade = background.GetComponentInChildren<SpriteRenderer>()!;
            background.PlayAction(Fade.Create(shade, 0, MainGameConfig.Instance!.InfoBackgroundAlpha, ShadeDuration));
            PopIn(board, callback);
        }

        private static void PopIn(GameObject go, Callback? callback)
            => go.PlayAction(Sequence.Create(Scale.Create(go, 0, go.transform.GetScale(), PopInDuration, Easers.BackOut), callback));

        /// <summary>The reset comes first, since rewinding the actions of the last pass also moves things.</summary>
        internal static ActionX CreateLoop(ActionX pass, Callback reset)
            => Repeat.Create(Sequence.Create(CallFunc.Create(reset), Delay.Create(PassPause), pass, Delay.Create(PassPause)));

        private void Construct()
        {
            _hiddenUI = MainGame.Active && MainGame.Instance.ShowingUI;
            if (_hiddenUI)
                MainGame.Instance.HideUI(null);
            _hand = TutorialFactory.Instance!.HandPrefab.Copy(_board.transform);
            _handAnimator = _hand.GetComponentInChildren<Animator>()!;
            _hand.SetActive(false);
            _deployHighlight = TutorialFactory.Instance.DeployHighlightPrefab.Create<DeployHighlight>(_board.transform)!;
            _deployHighlight.AddSortingOrder(SortingOrders.InfoStart);
            _deployHighlight.Construct(Configs.BoardCellSize);
        }

        /// <summary>Says the text that is named after the script, as Info_CollectBox is.</summary>
        protected void Init(int rowCount, int columnCount, params EntityColor[] carColors)
        {
            var name = $"Info_{GetType().Name}";
            if (!TextManager.Has(name))
                Log.Error($"The English texts lack {name}.");
            Init(rowCount, columnCount, TextManager.GetText(name), carColors);
        }

        protected void Init(int rowCount, int columnCount, InfoTextID textID, params EntityColor[] carColors)
            => Init(rowCount, columnCount, TextManager2.GetText(textID), carColors);

        protected void Init(int rowCount, int columnCount, TextID textID, params EntityColor[] carColors)
            => Init(rowCount, columnCount, TextManager.GetText(textID), carColors);

        protected void Init(int rowCount, int columnCount, string text, params EntityColor[] carColors)
            => Init(rowCount, columnCount, text, Array.ConvertAll(carColors, static color => color.ToCarType()));

        protected void Init(int rowCount, int columnCount, InfoTextID formatTextID, string paramValue, CarType carType, int count)
            => Init(rowCount, columnCount, TextManager2.GetText(formatTextID, paramValue), [.. Enumerable.Repeat(carType, count)]);

        protected T Add<T>(T entity) where T : InfoEntity
        {
            _entities.Add(entity);
            return entity;
        }

        protected T AddProp<T>(T prop) where T : IInfoProp
        {
            _props.Add(prop);
            return prop;
        }

        /// <summary>
        /// Stacks the queue, the board and the text; in a wide window the queue stands beside the board. It has a car for each
        /// step, in their order.
        /// </summary>
        protected void Init(int rowCount, int columnCount, string text, CarType[] carTypes)
        {
            const float queueHeight = InfoQueueTemplate.Height / Sprite.DefaultPixelsPerUnit;
            _moveCars = Array.ConvertAll(carTypes, static type => new MoveCarData(type, MoveCarSourceType.Info));
            _moveController = Resources.Load<GameObject>(InfoQueueTemplate.Path).Create<MoveController>(Context.MainCanvas!)!;
            // The car that leaves it flies just in front of this order.
            _moveController.gameObject.OverrideUISortingOrder(SortingOrders.UI, addGraphicRaycaster: false);
            _moveController.Construct(carTypes.Length);

            var height = Configs.BoardCellSize * InfoBoard.LevelScale * rowCount;
            _board.transform.Position = new Vector3(0, QueueTop - queueHeight - QueueGap - height / 2, 0);
            _board.Construct(rowCount, columnCount);
            WideArea.Show(_info.gameObject, _board.transform.Position - new Vector3(0, WideTextRoom / 2, 0),
                new Vector2(WideView, Math.Max(WideView, height + WideTextRoom)));
            _moveController.gameObject.Placed(
                static queue => queue.Anchored(Anchor.Center, 0, (QueueTop - queueHeight / 2) * Sprite.DefaultPixelsPerUnit),
                queue => queue.Anchored(Anchor.Center, _board.Left / CanvasScaler.PixelSize - WideQueueRoom,
                    WideTextRoom / 2 / CanvasScaler.PixelSize));
            var bubbleTop = new Vector3(0, _board.Bottom - BubbleGap, 0);
            _bubble = TutorialHelper.ShowPopup(new(text, bubbleTop, Alignment.TopCenter)
            {
                RaycastTarget = true,
            });
        }

        /// <summary>It lasts until its text is gone: the player has dismissed it, or another one has replaced it.</summary>
        internal void OnFrame()
        {
            if (!_bubble.Exists())
                Skip();
        }

        public void Skip()
        {
            if (_closeCallback is not { } close)
                return;
            _closeCallback = null;
            if (_bubble.Exists())
                TutorialHelper.HidePopup(null);
            if (_hiddenUI && MainGame.Active)
                MainGame.Instance.ShowUI(null);
            RemoveQueue();
            SoundTracker.Clear();
            SoundManager.StopAllSounds();
            Log.Info("Demonstration closed");
            close();
        }

        internal void RemoveQueue()
        {
            if (_moveController.Exists())
            {
                _moveController.StopDeploy();
                _moveController.gameObject.Destroy();
            }
            _moveController = null;
        }
    }
}
