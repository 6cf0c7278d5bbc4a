namespace Nimbril.SavedGame;

public static partial class GameDataManager
{
    /// <summary>One user's saved game.</summary>
    public class UserData(string? id, string json)
    {
        private string? _id = id;
        private string _json = json;

        /// <summary>Missing or empty in a game saved before the user was known.</summary>
        public string? ID
        {
            get => _id;
            set => Dirty |= _id != (_id = value);
        }

        /// <summary>The record that holds the whole game.</summary>
        public string Json
        {
            get => _json;
            set => Dirty |= _json != (_json = value);
        }

        /// <summary>Changed since the file was written.</summary>
        public bool Dirty { get; set; }

        public int MaxLevel => BodyText.ReadPairs(Json).GetInt(Keys.MaxLevel);

        public override string ToString() => $"[id:{ID}, json:{Json}, dirty:{Dirty}]";
    }
}
