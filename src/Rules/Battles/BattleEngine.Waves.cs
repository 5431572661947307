/*
 * Sets up each wave and clears it away again. StartWave places the characters, heals them, informs
 * the listener and then applies the statuses of the tiles they stand on. EndWave removes enemies,
 * summons and extras before the next wave. ApplyTileStatuses also runs on position changes, but
 * isPlacingCharacters holds it back during placement.
 */
using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Battles;

public sealed partial class BattleEngine
{
    bool isPlacingCharacters;

    async ValueTask StartWave(int wave, CancellationToken cancellationToken)
    {
        State.Wave = wave;
        State.IsEnemyTurn = battle.BattleInfo.DoEnemiesActFirst;
        PlaceCharacters(wave);
        HealCharacters(isFirstWave: wave == 0);
        await listener.OnWaveStarting(wave, cancellationToken);
        listener.OnWaveStarted(wave, State.TotalWaves);
        await listener.OnWaveDialog(wave, true, cancellationToken);
        // Catches up on the tile statuses that were held back while the characters were being
        // placed.
        foreach (var character in State.ActingCharacters) ApplyTileStatuses(character, battle.BattleMapManager.GetCharacterPositions(character));
        State.ResetTurnTakenInWave();
    }

    void PlaceCharacters(int wave)
    {
        var info = battle.BattleInfo;
        if (wave == 0) State.SetFriendlyCharacters(info.localPlayerStartingArmy, null);
        // The number of waves comes from the map, so enemyCharactersPerWave needs an entry for
        // each of them. The extras may be null, too short or contain null.
        State.SetEnemyCharacters(info.enemyCharactersPerWave[wave], null);
        foreach (var extra in info.friendlyExtrasPerWave?.ElementAtOrDefault(wave) ?? []) State.AddExtraCharacter(extra, false);
        foreach (var extra in info.enemyExtrasPerWave?.ElementAtOrDefault(wave) ?? []) State.AddExtraCharacter(extra, true);
        State.RecalculateActingCharacters();
        State.UpdateTurnSafeCharacters();

        isPlacingCharacters = true;
        battle.BattleMapManager.InitializeWave(wave);
        isPlacingCharacters = false;
    }

    /// The party carries its wounds from wave to wave.
    void HealCharacters(bool isFirstWave)
    {
        foreach (var character in State.TurnSafeCharactersAndDragons) if (isFirstWave || State.IsEnemy(character)) character.FullHeal();
    }

    async ValueTask EndWave(int wave, CancellationToken cancellationToken)
    {
        // After a loss nothing is cleared away; Run checks for the loss again and ends the battle
        // as a defeat.
        if (State.DidFriendlyTeamLose()) return;
        await listener.OnWaveDialog(wave, false, cancellationToken);
        foreach (var enemy in State.EnemyActingCharacters) battle.BattleMapVisuals.RemoveCharacter(enemy);
        battle.BattleMapVisuals.CleanupDeadCharacters();
        // Summons and extras last for one wave. Both loops come before the calls that clear the
        // dead from the lists they go through.
        foreach (var summon in State.SpawnedCharacters) SendAway(summon.Spawned);
        foreach (var extra in State.ExtraCharacters) SendAway(extra);
        State.ClearDeadSpawnedCharacters();
        State.ClearDeadExtraCharacters();
    }

    void SendAway(ICharacter character)
    {
        character.Kill();
        battle.BattleMapVisuals.RemoveCharacter(character);
        State.RemoveCharacterDueToDeath(character);
    }

    /// <summary>
    /// A character that covers several tiles gets one AddStatus call for each tile with a status,
    /// with that tile as the source.
    /// </summary>
    void ApplyTileStatuses(ICharacter character, CharacterPositions positions)
    {
        if (isPlacingCharacters) return;
        foreach (var position in positions.Positions)
        {
            if (battle.BattleMapManager.GetTileData(position)?.TileConfig.AppliesStatus is not { } status) continue;
            var result = character.ContextData.AddStatus(status, new StatusSource { statusLifespan = StatusLifespan.WhileOnSourceTile, tilePosition = position });
            // A status that already existed is reported like a new one. Results outside these two
            // checks only show the label.
            if (result is StatusAdditionResult.Added or StatusAdditionResult.Existing) battle.DeltaManager.Delta.ReportAppliedStatus(character, status);
            if (result is StatusAdditionResult.Blocked or StatusAdditionResult.BlockedByBlockStatus) battle.DeltaManager.Delta.ReportBlockedStatus(character, status);
            battle.BattleMapVisuals.AnimateCharacterStatusLabel(character, status, result);
        }
    }
}
