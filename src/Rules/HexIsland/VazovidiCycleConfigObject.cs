using Game.Artifacts;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Stages;
using Game.StaticData.Tables;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.HexIsland;

/// The islands rise in turn, for ever.
[Table("island/cycles.json")]
public sealed class VazovidiCycleConfigObject
{
    public int cycleLengthInDays { get; init; } = 14;

    /// By the player's own clock.
    public DateTime FirstCycleStart { get; init; } = new(2025, 2, 6, 9, 0, 0);
    public IReadOnlyList<CycleData> cycles { get; init; } = [];

    /// What the letters in the drawings of the islands stand for.
    public IReadOnlyDictionary<string, PerDifficultyData<PlayerReward?>> Prizes { get; init; } = new Dictionary<string, PerDifficultyData<PlayerReward?>>();
    public IReadOnlyDictionary<string, IslandBattlefieldConfig> Grounds { get; init; } = new Dictionary<string, IslandBattlefieldConfig>();
}

/// An island, drawn in the text file of its name.
public sealed class CycleData
{
    public required string mapRef { get; init; }

    /// Also shown, as the number of the voyage.
    public required string analyticsName { get; init; }
    public required string title { get; init; }

    public IReadOnlyList<CharacterBaseData> Guards { get; init; } = [];

    /// In the order of their numbers in the drawing.
    public IReadOnlyList<IslandBoss> Bosses { get; init; } = [];

    /// Whom each tower admits, in the order of their distance.
    public IReadOnlyList<BattleRule> Towers { get; init; } = [];

    public string LocalizedTitle => title.Translate();
}

/// Who waits there, whose gear he hoards, and which heroes have an answer to his trick.
public sealed record IslandBoss(CharacterBaseData Boss, ArtifactSetData Set, IReadOnlyList<CharacterBaseData> Answers);

/// Where the battles on such a ground are fought.
public sealed record IslandBattlefieldConfig(string Scenery, IReadOnlyList<string> Maps);
