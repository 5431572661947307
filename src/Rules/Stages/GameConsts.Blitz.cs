using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Blitz
    {
        /// The dragon whose shards the blitz chests hold.
        public const int REWARD_DRAGON_CHARACTER_ID = 734;

        public static string THREE_BLITZ_STARS => string.Concat(Enumerable.Repeat(Star, 3));
        public static string BLITZ_REWARD_BADGE => $"{Star} {"General.Blitz".Translate()}";

        static string? Star => GenericInlineTextSpriteType.StarBlitz.ToInlineSprite(spacePrefix: false);

        public static class ToolTips
        {
            public static string Title => $"{Star} {"Campaign.Blitz.Victory".Translate()}";
        }
    }
}
