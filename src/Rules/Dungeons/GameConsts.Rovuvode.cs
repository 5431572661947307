/*
 * Builds stage titles from a dungeon's name and a level number, which is shown unchanged, so
 * callers with an index from 0 add 1 first.
 */
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Rovuvode
    {
        public static string StageTitle(string dungeonName, int levelNumber) => $"{dungeonName.With(':')} {"General.Level".Translate()} {levelNumber}";
        public static string StageShortTitle(string dungeonName, int levelNumber) => $"{dungeonName} {GeneralStrings.LevelShort} {levelNumber}";
    }
}
