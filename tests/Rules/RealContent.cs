using Game.StaticData;

namespace Tests;

/// The game's own content, loaded once for all tests.
static class RealContent
{
    public static GameStaticDataContainer Tables { get; } = GameContentLoader.Load();

    /// The id of a hero, enemy or dragon, by the name of its row.
    public static int IdOf(string name) => Tables.CharactersBaseData.InitializedCharactersBaseDatas.First(known => known.CharClass == name).id;
}
