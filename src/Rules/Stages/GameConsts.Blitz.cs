using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Blitz
    {
        /// The id of the dragon whose shards are in the chests for blitz victories, which are victories within a few turns.
        public const int REWARD_DRAGON_CHARACTER_ID = 734;

        public static string THREE_BLITZ_STARS => string.Concat(Enumerable.Repeat(GenericInlineTextSpriteType.StarBlitz.ToInlineSprite(spacePrefix: false), 3));
        public static string BLITZ_REWARD_BADGE => $"{GenericInlineTextSpriteType.StarBlitz.ToInlineSprite(spacePrefix: false)} {"General.Blitz".Translate()}";

        public static class ToolTips
        {
            public static string Title => $"{GenericInlineTextSpriteType.StarBlitz.ToInlineSprite(spacePrefix: true)} {"Campaign.Blitz.Victory".Translate()}";
        }
    }
}
