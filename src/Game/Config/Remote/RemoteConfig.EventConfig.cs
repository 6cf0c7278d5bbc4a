using System;
using Engine;

namespace Nimbril;

/// <content>The seasonal event: a name with a number, such as "xmas_2", and its last day.</content>
public static partial class RemoteConfig
{
    private static readonly PerGame<EventConfig> _eventConfig = new(() => new EventConfig());

    public static SpecialEventType EventType => _eventConfig.Value.EventType;
    public static DateTime? EventEndTime => _eventConfig.Value.EndTime;

    /// <summary>An event that ends while the game runs stays announced until then.</summary>
    private static void ReloadEventConfig() => _eventConfig.Value.Construct(_eventNameId.Value, _eventEndTime.DateTime);

    public sealed class EventConfig
    {
        public EventConfig() => Construct(_eventNameId.Value, _eventEndTime.DateTime);

        public SpecialEventType EventType { get; private set; }

        public int Id { get; private set; }

        public DateTime? EndTime { get; private set; }

        public void Clear() => (EventType, Id, EndTime) = (SpecialEventType.None, 0, null);

        /// <summary>No event when the name is unknown or the end has passed. A missing number is 1.</summary>
        public void Construct(string eventNameId, DateTime? endTime)
        {
            Clear();
            if (!(endTime >= TimeHelper.Now))
                return;
            JsonHelper.Split(eventNameId, '_', out string name, out var id);
            var type = GetEventType(name);
            if (type != SpecialEventType.None)
                (EventType, Id, EndTime) = (type, Math.Max(1, id.ToInt()), endTime);
        }

        private static SpecialEventType GetEventType(string? name) => name switch
        {
            "halloween" => SpecialEventType.Halloween,
            "thanksgiving" => SpecialEventType.Thanksgiving,
            "xmas" => SpecialEventType.Xmas,
            _ => SpecialEventType.None,
        };
    }
}
