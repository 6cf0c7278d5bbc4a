using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

public sealed partial class Info
{
    /// <content>Scripts use the colours that the player has before him, so that he finds his own level in them.</content>
    public abstract partial class InfoController
    {
        public static EntityColor ContextColor
            => MainGame.Active && MainGame.Instance.MoveController.CarColor is not EntityColor.None and var color ? color : DefaultColor;

        /// <summary>Different colours: that of the waiting car, then those on the level's board, then the rest.</summary>
        public static List<EntityColor> GetContextColor(int count, EntityColor excludeColor = EntityColor.None)
        {
            var all = Enumerable.Range(0, Entity.ColorCount).Select(static index => (EntityColor)index).ToArray();
            var onBoard = all.Where(static color => MainGame.Active && Nimbril.Board.Instance.HasColor(color));
            return [.. onBoard.Prepend(ContextColor).Union(all).Where(color => color != excludeColor).Take(count)];
        }

        protected static void GetContextColors(out EntityColor a, out EntityColor b) => GetContextColors(EntityColor.None, out a, out b);

        protected static void GetContextColors(out EntityColor a, out EntityColor b, out EntityColor c)
            => GetContextColors(out a, out b, out c, out _);

        protected static void GetContextColors(out EntityColor a, out EntityColor b, out EntityColor c, out EntityColor d)
        {
            var colors = GetContextColor(4);
            (a, b, c, d) = (colors[0], colors[1], colors[2], colors[3]);
        }

        protected static void GetContextColors(EntityColor excludeColor, out EntityColor a, out EntityColor b)
        {
            var colors = GetContextColor(2, excludeColor);
            (a, b) = (colors[0], colors[1]);
        }
    }
}
