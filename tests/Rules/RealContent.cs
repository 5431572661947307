using Game.StaticData;

namespace Tests;

/// The game's own tables, read once for all tests.
static class RealContent
{
    public static GameStaticDataContainer Tables { get; } = GameContentLoader.Load();

    /// A hero, an enemy or a dragon by the name of its row.
    public static int IdOf(string name) => Tables.CharactersBaseData.InitializedCharactersBaseDatas.First(known => known.CharClass == name).id;
}
