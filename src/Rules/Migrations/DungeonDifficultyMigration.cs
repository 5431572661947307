/*
 * Moves dungeon progress from a list with text ids into tables by RovuvodeType, one for each
 * difficulty. Introduce fills the Normal table from the old list, gives Hard an empty one and then
 * renames the keys of saved parties to match. Both steps look names up in the same dungeons array,
 * so progress or a party under a name missing there isn't converted.
 */
using Game.Campaign;
using Game.Dungeons;
using Game.Saves;
using PerRovuvode = Game.Dungeons.PerRovuvodeTypeData<Game.Dungeons.SingleRovuvodeProgressData?>;

namespace Game.Migrations;

/// Converts the progress in dungeons, which used to be identified by names and had only one difficulty. It now counts for Normal.
static class DungeonDifficultyMigration
{
    static readonly (string Name, RovuvodeType Type)[] dungeons =
    [
        ("wisdom", RovuvodeType.Wisdom), ("force", RovuvodeType.Force), ("faith", RovuvodeType.Faith),
        ("valor", RovuvodeType.Valor), ("courage", RovuvodeType.Courage),
        ("artifacts-fire", RovuvodeType.Artifacts1), ("artifacts-ice", RovuvodeType.Artifacts2), ("artifacts-earth", RovuvodeType.Artifacts3),
        ("purple-phantom", RovuvodeType.PurplePhantom), ("blue-phantom", RovuvodeType.BluePhantom),
        ("green-phantom", RovuvodeType.GreenPhantom), ("pink-phantom", RovuvodeType.PinkPhantom),
        ("accessories-ironbound", RovuvodeType.Ironbound), ("accessories-forsaken", RovuvodeType.Forsaken),
        ("accessories-wildfolk", RovuvodeType.Wildfolk), ("accessories-ravagers", RovuvodeType.Ravagers),
        ("red-dragon-food", RovuvodeType.RedDragonFood), ("green-dragon-food", RovuvodeType.GreenDragonFood), ("blue-dragon-food", RovuvodeType.BlueDragonFood),
    ];

    public static void Introduce(PlayerData player)
    {
        var record = player.rovuvodeProgressData;
        var (normal, hard) = (new PerRovuvode(), new PerRovuvode());
        foreach (var old in record.progressData)
        {
            // A failed Array.Find returns a default tuple whose Name is null, so an id that isn't
            // in the table is skipped.
            if (Array.Find(dungeons, dungeon => dungeon.Name == old.rovuvodeId) is not { Name: not null, Type: var type }) continue;
            normal.Add(type, old);
            if (old.customTimeframe is { } open) record.customTimeframes.SettableInstance[type] = open;
        }
        record.progressByDifficulty.SettableInstance[SagaDifficulty.Normal] = normal;
        record.progressByDifficulty.SettableInstance[SagaDifficulty.Hard] = hard;

        // A key may hold more than the name, so only the matching part is replaced:
        // "artifacts-fire" becomes "artifacts1". If a key contains several names, the last one in
        // the table wins.
        foreach (var party in player.NormalCampaign.keyToSagaMapPartySerialIdsList)
            if (Array.FindLast(dungeons, dungeon => party.Key?.Contains(dungeon.Name, StringComparison.Ordinal) == true) is { Name: { } name, Type: var type })
                party.Key = party.Key!.Replace(name, $"{type}".ToLowerInvariant());
    }
}
