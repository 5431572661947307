/*
 * Brings characters into a running battle by spawning, reviving or raising a dead enemy as an
 * ally. Spawning and raising create a new character and pass through Spawn, while reviving reuses
 * the existing one. All these ways end in AddCharacter, which puts the character on the map, draws
 * it and reports it to the delta. Callers can look for a free position with GetValidSpawnLocation
 * beforehand; the other methods don't check the position themselves.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Definitions;
using Infrastructure.Formatting;

namespace Game.Battles.Atomics;

public sealed partial class BattleAtomicActionUtils
{
    /// <summary>
    /// Buffer that GetValidSpawnLocation fills anew for its search, to avoid a list per call. Its
    /// content means nothing outside that method.
    /// </summary>
    readonly List<GridPosition> near = [];

    /// <summary>
    /// Creates the character for the actor's player but doesn't add it to the battle state or the
    /// map; Spawn does that.
    /// </summary>
    public ICharacter CreateSpawnedCharacter(ICharacter actor, CharacterData record)
    {
        var character = battle.CharacterFactory.CreateCharacter(record, actor.Player);
        character.ShouldCacheStats = true;
        return character;
    }

    public async ValueTask<ICharacter> PerformSpawn(CharacterAbilityExecutionDTO dto, ICharacter actor,
        GridPosition spawnPos, CharacterData record, CancellationToken cancellationToken)
    {
        var character = await Spawn(actor, record, spawnPos, spawnPos, true, cancellationToken);
        // Characters of other types, such as a spawned hero, need this mark to be open to
        // deletion.
        if (character.Type is not (CharacterTypes.CharacterTypeMinion or CharacterTypes.CharacterTypeDynamicBattleObject))
            battle.BattleState.MarkCharacterAllowedForDeletionRegardlessOfType(character);
        AddSummonedMinionInfoToStatistics(dto, actor, character);
        return character;
    }

    /// <summary>
    /// The character stands on actualPosition but is drawn at visualPosition. Unlike PerformSpawn,
    /// this sets no deletion mark and adds nothing to the statistics.
    /// </summary>
    public ValueTask<ICharacter> PerformPortalSpawn(ICharacter actor, GridPosition actualPosition,
        GridPosition visualPosition, CharacterData record, CancellationToken cancellationToken) =>
        Spawn(actor, record, actualPosition, visualPosition, true, cancellationToken);

    public async ValueTask PerformRevive(ICharacter actor, ICharacter reviveCharacter,
        GridPosition revivePosition, int reviveHpRatio, CancellationToken cancellationToken)
    {
        battle.BattleState.ReviveCharacter(actor, reviveCharacter);
        // A ratio of 30 with a maximum health of 2000 gives 600.
        reviveCharacter.CurrHealth = (reviveHpRatio / 100f * reviveCharacter.MaxHealth).SafeRound();
        reviveCharacter.ContextData.RemoveStatusesOnRevive();
        battle.BattleInfo.RemoveCasualty(reviveCharacter);
        await AddCharacter(reviveCharacter, revivePosition, revivePosition, false, cancellationToken);
        battle.DeltaManager.Delta.ReportCharacterRevived(reviveCharacter);
        battle.Log.LogCharacterRevived(actor, reviveCharacter);
        AnimateCharacterLabel(reviveCharacter, HeroBattleLabelType.Revive);
    }

    /// <summary>
    /// The dead enemy itself stays dead. A new character with the same level, rank, artifacts and
    /// upgrades is created for the actor's player in its place.
    /// </summary>
    public async ValueTask<ICharacter> PerformResurrectDeadEnemyAsAlly(ICharacter actor, ICharacter deadCharacter,
        GridPosition resurrectPosition, int reviveHpRatio, CancellationToken cancellationToken)
    {
        // The two blocks on the dead original keep it from being revived or raised again after its
        // copy has joined the battle.
        deadCharacter.ContextData.AddInternalModifier(ModifierType.BlockRevive);
        deadCharacter.ContextData.AddInternalModifier(ModifierType.BlockResurrect);
        // Both collections are copied, so adding to or removing from those of the new character
        // doesn't change the dead one's; null becomes empty.
        var record = new CharacterData(deadCharacter.BaseId, deadCharacter.Level, deadCharacter.Rank, deadCharacter.AscensionLevel)
        {
            equippedArtifacts = [.. deadCharacter.Data.equippedArtifacts ?? []],
            abilityUpgrades = new(deadCharacter.Data.abilityUpgrades ?? []),
        };
        var copy = await Spawn(actor, record, resurrectPosition, resurrectPosition, false, cancellationToken);
        copy.ContextData.CopyAbilityStateFrom(deadCharacter.ContextData);
        // Must come after Spawn, which heals the copy fully. The cast to long avoids an overflow:
        // 30,000,000 health times 100 doesn't fit into an int.
        copy.CurrHealth = ((long)copy.MaxHealth * reviveHpRatio / 100f).SafeRound();
        copy.ContextData.AddInternalModifier(ModifierType.BlockRevive);
        copy.ContextData.AddInternalModifier(ModifierType.Reanimated);
        battle.AddStartingStatuses(copy, hasRisen: true);
        AnimateCharacterLabel(copy, HeroBattleLabelType.Resurrect);
        return copy;
    }

    /// <summary>
    /// Returns the wanted position if the newcomer fits there, otherwise the first fitting
    /// neighbour in the map's order if that is allowed. A position without a tile gives null at
    /// once, without a look at its neighbours.
    /// </summary>
    public GridPosition? GetValidSpawnLocation(CharacterBaseData newcomer, GridPosition position,
        bool shouldOverrideMapBlockSpawn, bool shouldTryAdjacentLocationsIfOccupied)
    {
        var map = battle.BattleMapManager;
        if (map.GetTileData(position) == null) return null;
        if (CanSpawn(position)) return position;
        if (!shouldTryAdjacentLocationsIfOccupied) return null;

        map.GetAdjacentPositions(position, near);
        foreach (var place in near) if (CanSpawn(place)) return place;
        return null;

        // The override lifts only the tile's ban on spawning, not the need for room. The tile is
        // read after HasRoom has succeeded.
        bool CanSpawn(GridPosition place)
            => map.HasRoom(newcomer, place) && (shouldOverrideMapBlockSpawn || !map.GetTileData(place)!.TileConfig.doesBlockSpawning);
    }

    /// <summary>
    /// isNew tells a fresh spawn from a raised enemy, both in the report to the delta and in the
    /// log.
    /// </summary>
    async ValueTask<ICharacter> Spawn(ICharacter actor, CharacterData record, GridPosition position,
        GridPosition visualPosition, bool isNew, CancellationToken cancellationToken)
    {
        var character = CreateSpawnedCharacter(actor, record);
        battle.BattleState.AddSpawnedCharacter(actor, character);
        character.FullHeal();                                     // heals again, since auras raise the maximum health only now
        await AddCharacter(character, position, visualPosition, isNew, cancellationToken);
        if (!battle.BattleState.IsEnemy(character)) battle.BattleInfo.TrackFriendlySpawn(actor, character);
        battle.Log.LogCharacterSpawned(actor, character, isNew ? "spawned" : "reanimated");
        return character;
    }

    /// <summary>
    /// Shared last step of spawning and reviving. The character must already be known to the battle
    /// state, which is asked for its side.
    /// </summary>
    async ValueTask AddCharacter(ICharacter character, GridPosition position, GridPosition visualPosition, bool isNew, CancellationToken cancellationToken)
    {
        var isEnemy = battle.BattleState.IsEnemy(character);
        // Has to come before the reports, since the reported positions are read back from the map.
        battle.BattleMapManager.AddCharacterToMap(character, position);
        await battle.BattleMapVisuals.DrawCharacter(character, visualPosition, isEnemy, cancellationToken);
        // A cancellation during the drawing ends the method here, before anything is reported to
        // the delta.
        cancellationToken.ThrowIfCancellationRequested();
        battle.DeltaManager.Delta.ReportCharacterAddedToBattle(character, isNew);
        // The old position is null because the character comes from outside the map.
        battle.DeltaManager.Delta.ReportCharacterPositionChanged(character, null, battle.BattleMapManager.GetCharacterPositions(character));
        if (!isEnemy) battle.BattleInfo.AddCharacterToFullArmy(character);
    }
}
