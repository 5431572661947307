using Game.Battles.Flow;
using Game.Campaign;
using Game.Characters;
using Infrastructure.Chance;
using Infrastructure.Json;

namespace Game.Battles.Saves;

/// A running battle as a text, for those who help players. The same battle, begun again with its seed and its decisions, comes to
/// where this one stands.
public sealed record BattleSave
{
    public string? stageId { get; init; }
    public string? Title { get; init; }
    public SagaDifficulty difficulty { get; init; }

    /// None if the battle shares its chance with others: then it can't be begun again.
    public int? Seed { get; init; }
    public IReadOnlyList<CharacterData> Heroes { get; init; } = [];
    public IReadOnlyList<IReadOnlyList<CharacterData>> EnemiesPerWave { get; init; } = [];
    public IReadOnlyList<BattleDecision> Decisions { get; init; } = [];
    public IReadOnlyList<string> Log { get; init; } = [];

    public static BattleSave Of(BattleEngineUtils battle) => new()
    {
        stageId = battle.BattleInfo.StageData?.StageID,
        Title = battle.BattleInfo.Title,
        difficulty = battle.BattleInfo.difficulty,
        Seed = (battle.Random as DefaultGameRandom)?.Seed,
        Heroes = DataOf(battle.BattleInfo.localPlayerStartingArmy),
        EnemiesPerWave = [.. battle.BattleInfo.enemyCharactersPerWave.Select(DataOf)],
        Decisions = [.. battle.Decisions],
        Log = battle.Log.GetLog().Split('\n'),
    };

    public static BattleSave Read(string json) => PlainJson.Read<BattleSave>(json)!;

    public override string ToString() => PlainJson.Write(this);

    static CharacterData[] DataOf(IEnumerable<ICharacter> characters) => [.. characters.Select(character => character.Data)];
}
