/*
 * Summons one randomly drawn minion for each target tile. GetMaxTargetsCount limits the number of
 * targets to what the minion limit still allows, ExecuteSingleTarget finds a location and spawns
 * there, and PredictSingleTargetResult rates a tile for the auto-battle. Execution and prediction
 * share GetMinionLevel, so both work with the same level.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.StaticData;
using Infrastructure.Content;

namespace Game.Battles.Actions.Arrivals;

/// Summons minions.
public sealed class BattleAtomicActionSpawn : BattleAtomicActionTargeted
{
    /// The ids of the minions that this action can summon. One of them is chosen randomly.
    public required IReadOnlyList<int> spawnIds { get; init; }
    /// <summary>
    /// Added to the summoner's level; a negative value makes the minions weaker than him.
    /// </summary>
    public int minionLevelModifier { get; init; }
    [AllowedRange(1, 12)] public int spawnAmount { get; init; } = 1;
    public bool tryAdjacentLocationsIfOccupied { get; init; }
    public bool overrideMapBlockSpawn { get; init; }

    /// The most minions that the summoner can have at once. 0 for no limit.
    [AllowedRange(0, 99)] public int maxMinions { get; init; }

    /// True if only minions of the types in spawnIds count towards maxMinions. False to count all minions of the summoner.
    public bool specificIdsLimit { get; init; }

    public override bool IsResultDiscardedAtWaveEnd => true;
    public override bool DependsOnActorTile => false;

    public IEnumerable<CharacterBaseData> SpawnedCharactersBaseData =>
        spawnIds.Select(DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById).Where(definition => definition.IsSupported);

    /// <summary>
    /// Only the first supported minion sets the factor, whichever is drawn later. Three Rare
    /// minions give 3 * 2 = 6. Without a supported minion, the factor is 0.5.
    /// </summary>
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData)
        => spawnAmount * (SpawnedCharactersBaseData.FirstOrDefault() switch
        {
            null or { type: CharacterTypes.CharacterTypeDynamicBattleObject } => 0.5f,
            { Rarity: ObjectRarity.Uncommon } => 1.6f,
            { Rarity: ObjectRarity.Rare } => 2,
            { Rarity: ObjectRarity.Epic } => 2.2f,
            { Rarity: ObjectRarity.Legendary } => 2.5f,
            _ => 1,
        });

    /// <summary>
    /// Adds up all bonuses before rounding, then applies the cap, which depends on whether the
    /// summoner is a dragon, not the minion. A level 30 summoner with a modifier of -2 and no other
    /// bonuses gets level 28 minions, if the cap allows it.
    /// </summary>
    public int GetMinionLevel(ICharacter actor, CharacterAbilityBaseData? abilityBaseData) => Math.Min(CharacterProgressionConfig.GetMaxLevel(actor.IsDragon),
        (int)MathF.Round(actor.Level + minionLevelModifier + actor.ModifySummonedLevel
            + AbilityUpgradeUtils.GetSumUpgradeValue(actor.Data, abilityBaseData, UpgradeComponentId.AtomicActionSpawn, 0)));

    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) => BattleTileHighlightType.None;
    /// <summary>
    /// A minion needs a place rather than a victim, so tiles without a character count as well.
    /// </summary>
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => true;

    protected override int GetMaxTargetsCount(CharacterAbilityExecutionDTO dto)
    {
        if (maxMinions <= 0) return spawnAmount;
        // Each counted minion of this summoner uses up one place. With maxMinions 3, two minions
        // present and spawnAmount 2, one place is left, so one target is allowed. If the summoner
        // is already over the limit, free is negative and the clamp makes it 0.
        var free = maxMinions;
        foreach (var (summoner, spawned) in dto.Utils.BattleState.SpawnedCharacters)
            if (summoner == dto.Character && (!specificIdsLimit || spawnIds.Contains(spawned.BaseId))) free--;
        return Math.Clamp(free, 0, spawnAmount);
    }

    protected override async ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, CancellationToken cancellationToken)
    {
        var (actor, utils) = (dto.Character, dto.Utils.AtomicActionUtils);
        // Drawn anew for each target, so one use can summon different minions. The draw comes
        // before the search for a location, which needs the definition of the minion.
        var id = spawnIds[dto.Utils.Random.Next(spawnIds.Count)];
        var definition = DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(id);
        // Without a valid location this target is passed over before any animation starts.
        if (utils.GetValidSpawnLocation(definition, targetTileData.Position, overrideMapBlockSpawn, tryAdjacentLocationsIfOccupied) is not { } place) return;
        await OnAbilityAnimation(AnimationType.PerTarget, dto, place, cancellationToken);
        // Rank and ascension level come from the summoner; only the level is calculated.
        var minion = await utils.PerformSpawn(dto, actor, place,
            new(id, GetMinionLevel(actor, dto.AbilityFixedData), actor.Rank, actor.AscensionLevel), cancellationToken);
        await OnTargetAnimation(AnimationType.PerTarget, dto, minion, cancellationToken);
    }

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        // The random draw happens only on execution, so the forecast takes the first id to stand
        // for all of them.
        var minion = dto.Utils.SampleMinions.Get(dto.Character, spawnIds[0], GetMinionLevel(dto.Character, dto.AbilityFixedData));
        result.AddScore(dto.Character, AutomationSchemaFactorType.Spawn, isActionGuaranteed,
            ActionPredictionScoreConsts.GetSpawnScore(dto, targetTileData.Position, minion));
    }
}
