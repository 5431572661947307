/*
 * Builds the blitz reward badge at each read: inline star sprite, space, translated word.
 */
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Blitz
    {
        public static string BLITZ_REWARD_BADGE => $"{GenericInlineTextSpriteType.StarBlitz.ToInlineSprite(spacePrefix: false)} {"General.Blitz".Translate()}";
    }
}
