using Game.Battles.States;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Logging;

namespace Game.Battles.Flow;

public sealed partial class BattleEngine
{
    /// The positions of the characters at the end of the previous wave.
    Placements placementsBefore = new();
    bool isPlacingCharacters;

    async ValueTask StartWave(int wave, CancellationToken cancellationToken)
    {
        State.Wave = wave;
        State.IsEnemyTurn = battle.BattleInfo.DoEnemiesActFirst;
        battle.Log.LogWaveStarted(wave);
        PlaceCharacters(wave);
        battle.Log.LogEnemyParty(battle.BattleInfo.enemyCharactersPerWave[wave], State.EnemyDragon);
        await DrawCharacters(wave, cancellationToken);
        listener.OnWaveStarted(wave, State.TotalWaves);
        AddStartingStatuses(wave);
        HealCharacters(wave);
        if (!State.IsInstantBattle) await HandleWaveStartVisuals(wave, cancellationToken);
        await ShowWaveDialog(wave, isStart: true, cancellationToken);

        foreach (var character in State.ActingCharacters) ApplyTileStatuses(character, battle.BattleMapManager.GetCharacterPositions(character));
        await HandleWaveStartDelta(cancellationToken);
        await ExecuteWaveStartTriggers(wave, cancellationToken);
        State.ResetTurnTakenInWave();
    }

    /// Shows the dialogs of a wave, and stops the battle clock meanwhile.
    async ValueTask ShowWaveDialog(int wave, bool isStart, CancellationToken cancellationToken)
    {
        Clock.Pause();
        await listener.OnWaveDialog(wave, isStart, cancellationToken);
        Clock.Resume();
    }

    void PlaceCharacters(int wave)
    {
        var info = battle.BattleInfo;
        placementsBefore = battle.BattleMapManager.Placements;
        var places = battle.BattleMapManager.BattleMapData.Waves;
        if (wave == 0)
            State.SetFriendlyCharacters(info.localPlayerStartingArmy, Admit(info.FriendlyDragon, places.All(place => place.friendDragonPosition != null)));
        State.SetEnemyCharacters(info.enemyCharactersPerWave[wave], Admit(info.EnemyDragon, places[wave].enemyDragonPosition != null));
        foreach (var extra in info.friendlyExtrasPerWave?.ElementAtOrDefault(wave) ?? []) State.AddExtraCharacter(extra, false);
        foreach (var extra in info.enemyExtrasPerWave?.ElementAtOrDefault(wave) ?? []) State.AddExtraCharacter(extra, true);
        State.RecalculateActingCharacters();
        State.UpdateTurnSafeCharacters();

        isPlacingCharacters = true;
        battle.BattleMapManager.InitializeWave(wave);
        isPlacingCharacters = false;
    }

    /// The dragon, or null if the map has no position for it.
    static ICharacter? Admit(ICharacter? dragon, bool hasPlace)
    {
        if (dragon != null && !hasPlace) VududuzLogger.LogReportedError($"No place on the map for {dragon.DisplayName}");
        return hasPlace ? dragon : null;
    }

    /// Adds the statuses with which characters begin a battle, such as those from artifact sets: for heroes once, for enemies when their wave begins.
    void AddStartingStatuses(int wave)
    {
        foreach (var character in State.TurnSafeCharactersAndDragons)
            if (wave == 0 || State.IsEnemy(character) && !character.IsDragon) battle.AddStartingStatuses(character);
    }

    /// Restores the health of characters at the start of a wave: the party's only before the first one, and the enemies' unless they keep their damage
    /// between battles, like a guild boss.
    void HealCharacters(int wave)
    {
        foreach (var character in State.TurnSafeCharactersAndDragons)
            if (State.IsEnemy(character) ? !battle.BattleInfo.KeepsEnemyWounds : wave == 0) character.FullHeal();
    }

    /// Where a character comes from at the start of a wave: the party from the entrance or its last position. Null for others.
    CharacterPositions? EntryPositions(ICharacter character)
    {
        if (State.Wave > 0) return placementsBefore[character];
        var map = battle.BattleMapManager.BattleMapData;
        return map.ShouldAnimateEntry && !State.IsEnemy(character) && !State.IsExtraCharacter(character) ? new([map.EntryPoint]) : null;
    }

    /// Handles the arrival of each character at the start of a wave, one after another, so that those already present can react to each.
    async ValueTask HandleWaveStartDelta(CancellationToken cancellationToken)
    {
        foreach (var character in State.TurnSafeCharacters)
        {
            if (!character.IsAlive) continue;
            reactionsLeft = MaxReactionsPerAction;
            var place = battle.BattleMapManager.GetCharacterPositions(character);
            battle.DeltaManager.Delta.IsWaveStart = true;
            battle.DeltaManager.Delta.ReportCharacterPositionChanged(character, EntryPositions(character) ?? place, place);
            await ExecuteDeltaTriggersAsNeededAndCleanStatuses(cancellationToken);
        }
        statusCleaner.Clean(isActionOver: true);                  // ends statuses that lasted only for this arrival
    }

    async ValueTask ExecuteWaveStartTriggers(int wave, CancellationToken cancellationToken)
    {
        Predicate<ICharacter> hasArrived = character => wave == 0 || State.IsEnemy(character);
        State.ShouldNotAwaitCharacterAnimations = State.IsWaveBeingSetUp = true;
        await ExecuteTimeBasedTrigger<BattleTriggerOnPrepareForWave>(cancellationToken);
        await ExecuteTimeBasedTrigger<BattleTriggerOnBeforeActorStartedBattle>(cancellationToken, hasArrived);
        await ExecuteTimeBasedTrigger<BattleTriggerOnDefensiveBattleStart>(cancellationToken,
            character => State.IsEnemy(character) != battle.BattleInfo.DoEnemiesActFirst);
        await ExecuteTimeBasedTrigger<BattleTriggerOnActorStartedBattle>(cancellationToken, hasArrived);
        await ExecuteTimeBasedTrigger<BattleTriggerTechnicalOnStartedBattle>(cancellationToken, hasArrived);
        await ExecuteTimeBasedTrigger<BattleTriggerOnBeforeWaveStart>(cancellationToken);
        await ExecuteTimeBasedTrigger<BattleTriggerOnBeforeTeamTurnOrWaveStart>(cancellationToken);
        await ExecuteTimeBasedTrigger<BattleTriggerOnWaveStart>(cancellationToken);
        await ExecuteTimeBasedTrigger<BattleTriggerOnAfterWaveStart>(cancellationToken);
        State.ShouldNotAwaitCharacterAnimations = State.IsWaveBeingSetUp = false;
    }

    void ClearWave()
    {
        foreach (var enemy in State.EnemyActingCharacters) battle.BattleMapVisuals.RemoveCharacter(enemy);
        battle.BattleMapVisuals.CleanupDeadCharacters();
        foreach (var summon in State.SpawnedCharacters) SendAway(summon.Spawned);
        foreach (var extra in State.ExtraCharacters) SendAway(extra);
        State.HasMovementPerCharacter.Clear();                    // no character can act until the next wave begins
        State.ClearDeadSpawnedCharacters();
        State.ClearDeadExtraCharacters();
    }

    void SendAway(ICharacter character)
    {
        character.Kill();
        battle.BattleMapVisuals.RemoveCharacter(character);
        State.RemoveCharacterDueToDeath(character);
    }

    /// Applies the statuses of the character's tiles, such as thorns, immediately.
    void ApplyTileStatuses(ICharacter character, CharacterPositions positions)
    {
        if (isPlacingCharacters) return;
        foreach (var position in positions.Positions)
        {
            if (battle.BattleMapManager.GetTileData(position)?.TileConfig.AppliesStatus is not { } status) continue;
            var result = character.ContextData.AddStatus(status, new() { statusLifespan = StatusLifespan.WhileOnSourceTile, tilePosition = position });
            if (result is StatusAdditionResult.Added or StatusAdditionResult.Existing) battle.DeltaManager.Delta.ReportAppliedStatus(character, status);
            if (result is StatusAdditionResult.Blocked or StatusAdditionResult.BlockedByBlockStatus)
                battle.DeltaManager.Delta.ReportBlockedStatus(character, status);
            battle.Log.LogCharacterGotStatusFromTile(battle.BattleMapManager.GetTileData(position)?.TileConfig.TileObjectType, character, status, result);
            battle.BattleMapVisuals.AnimateCharacterStatusLabel(character, status, result);
        }
    }
}
