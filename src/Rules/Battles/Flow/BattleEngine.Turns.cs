/*
 * Runs the turn of one team and hands over to the other. ExecuteTeamTurn fires the opening
 * moments, lowers durations, lets the characters act and fires the closing moment before it flips
 * IsEnemyTurn. ActingTeamTurnCharacters holds those who still have a turn: InitActingTeam fills
 * it, EndCharacterTurn takes characters out, and LetCharactersAct goes on while someone in it can
 * act. Each pass asks a controller for one input, and State.ActingCharacter must name the actor by
 * the time that input is carried out.
 */
using System.Collections.Immutable;
using Game.Battles.Atomics;
using Game.Battles.Saves;
using Game.Battles.Triggers;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Waiting;
using static Game.Battles.Control.BattlePlayerAbilityInput;

namespace Game.Battles.Flow;

public sealed partial class BattleEngine
{
    async ValueTask ExecuteTeamTurn(CancellationToken cancellationToken)
    {
        State.IsGuaranteedKillAction = false;
        // If the player begins a wave, that first turn isn't announced; the enemy's reply and the
        // turns after it are.
        if (!State.IsInstantBattle && (State.EnemyTurnsTakenInWave > 0 || State.IsEnemyTurn))
            await listener.OnTurnAnnouncement(State.IsEnemyTurn, cancellationToken);
        ClearGrayedCharacters();
        // The moments below go through this array, so it is refreshed before the first of them.
        State.UpdateTurnSafeCharacters();
        InitActingTeam();
        controllers.Automated.OnTurnStarted();
        // In the first turn of a wave this is skipped, because ExecuteWaveStartTriggers has
        // already fired the same moment.
        if (State.TurnsTakenInWave > 0)
        {
            await ExecuteTimeBasedTrigger<BattleTriggerOnBeforeTeamTurnOrWaveStart>(cancellationToken);
            if (battle.PortalSummonsManager.TryConsumeWaveStart(State.TurnsTaken)) await StartPortalWave(cancellationToken);
        }
        await ExecuteTimeBasedTrigger<BattleTriggerOnTeamTurnStart>(cancellationToken);
        battle.Log.LogTurnStarted(State.IsEnemyTurn);
        listener.OnTurnStarted(State.IsEnemyTurn, State.TurnsTaken);
        await ExecuteTimeBasedTrigger<BattleTriggerOnTurnXStart>(cancellationToken);

        // Comes after the opening moments, so statuses that end now can still react to them, and
        // before the check for disabled characters, so someone whose disabling status ends now can
        // act.
        DecreaseDurations(ActingTeam, StatusDurationDecreaseTime.OnTeamTurnStart);
        foreach (var character in ActingTeam)
            if (character.ContextData.IsCharacterDisabled) battle.AtomicActionUtils.AnimateCharacterLabel(character, HeroBattleLabelType.CantAct);
        if (!CanAnyCharacterActThisTurn() && !State.IsInstantBattle) await Wait(DELAY_AFTER_CANT_ACT_IN_TURN_MS, cancellationToken);
        await LetCharactersAct(cancellationToken);

        DecreaseDurations(ActingTeam, StatusDurationDecreaseTime.OnTeamTurnEnd);
        DecreaseDurations(NonActingTeam, StatusDurationDecreaseTime.OnOppositeTeamTurnEnd);
        foreach (var character in ActingTeam) character.ContextData.DecreaseAbilityCooldowns();
        // Covers both teams, since characters can also use abilities as reactions during the other
        // team's turn.
        foreach (var character in State.TurnSafeCharactersAndDragons) character.ContextData.ResetAbilitiesUsedThisTurnFlags();

        await ExecuteTimeBasedTrigger<BattleTriggerOnTeamTurnEnd>(cancellationToken);
        // Counted and flipped after the closing moment, whose effects still see the number and
        // side of the ending turn.
        CountTurn();
        State.IsEnemyTurn = !State.IsEnemyTurn;
    }

    /// <summary>
    /// Fires four of the moments of a regular wave start, without placing characters or changing
    /// State.Wave.
    /// </summary>
    async ValueTask StartPortalWave(CancellationToken cancellationToken)
    {
        await ExecuteTimeBasedTrigger<BattleTriggerOnPrepareForWave>(cancellationToken);
        await ExecuteTimeBasedTrigger<BattleTriggerOnBeforeWaveStart>(cancellationToken);
        await ExecuteTimeBasedTrigger<BattleTriggerOnWaveStart>(cancellationToken);
        await ExecuteTimeBasedTrigger<BattleTriggerOnAfterWaveStart>(cancellationToken);
    }

    void CountTurn()
    {
        State.IncrementTurnsTaken();
        listener.OnTurnTaken();
    }

    /// The characters whose turn it is, with the dragon, which never acts but has statuses and cooldowns.
    ImmutableArray<ICharacter> ActingTeam => TeamOf(State.IsEnemyTurn);
    ImmutableArray<ICharacter> NonActingTeam => TeamOf(!State.IsEnemyTurn);

    ImmutableArray<ICharacter> TeamOf(bool isEnemy)
    {
        var (team, dragon) = isEnemy ? (State.EnemyActingCharacters, State.EnemyDragon) : (State.FriendlyActingCharacters, State.FriendlyDragon);
        // Add returns a new array, so the dragon doesn't get into the acting characters kept in
        // State.
        return dragon == null ? team : team.Add(dragon);
    }

    void InitActingTeam()
    {
        State.ActingCharacter = null;
        State.ActingTeamTurnCharacters.Clear();
        State.CharactersWhoLostTurnDueToCantAct.Clear();
        State.HasMovementPerCharacter.Clear();
        // Uses the lists from State instead of ActingTeam, as the dragon must not be given a turn.
        foreach (var character in State.IsEnemyTurn ? State.EnemyActingCharacters : State.FriendlyActingCharacters)
        {
            State.ActingTeamTurnCharacters.Add(character);
            State.HasMovementPerCharacter[character] = true;
        }
    }

    void ClearGrayedCharacters()
    {
        foreach (var character in State.ActingCharacters) battle.BattleMapVisuals.ToggleCharacterAppearance(character, false);
    }

    bool CanAnyCharacterActThisTurn() => State.ActingTeamTurnCharacters.Exists(static character => !character.ContextData.IsCharacterDisabled);

    /// Lets all characters act who can. Reads the list again each time, since turns can be gained meanwhile.
    async ValueTask LetCharactersAct(CancellationToken cancellationToken)
    {
        // The count runs on across both loops, so effects that keep granting turns can't prolong a
        // team turn without end.
        for (var turns = 0; ;)
        {
            for (; turns < MaxCharacterTurnsPerTeamTurn && CanAnyCharacterActThisTurn() && !State.IsWaveOver(); turns++)
            {
                await ExecuteCharacterTurn(cancellationToken);
                statusCleaner.Clean(isActionOver: true);
                battle.ExecutionContexts.DespawnAll();
            }
            await SkipTeamTurn(cancellationToken);
            // Ending the leftover turns fires effects that may enable a character to act again. In
            // that case the loop goes round once more.
            if (turns >= MaxCharacterTurnsPerTeamTurn || !CanAnyCharacterActThisTurn() || State.IsWaveOver()) return;
        }
    }

    async ValueTask ExecuteCharacterTurn(CancellationToken cancellationToken)
    {
        var controller = controllers.Choose(State);
        if (controller.IsAutomated && !State.IsInstantBattle) await Wait(DELAY_BEFORE_AI_TURN_MS, cancellationToken);
        var input = await controller.GetPlayerAction(cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
        // Recorded before execution, because ExecutePlayerAction may replace the ability and
        // option in the input.
        battle.Decisions.Add(BattleDecision.Of(input, battle));

        if (input == SKIP_TEAM_TURN_PLAYER_INPUT)
        {
            controller.OnTurnEnded();
            await SkipTeamTurn(cancellationToken);
            return;
        }
        var actor = State.ActingCharacter!;
        if (input == KILL_CHARACTER_PLAYER_INPUT)
        {
            battle.BattleMapVisuals.AnimateCharacterDeath(actor, cancellationToken).Forget();
            battle.AtomicActionUtils.RemoveCharacter(actor);
            // Leaves before EndCharacterTurn, so no end-of-turn moment fires for the removed
            // character.
            return;
        }

        // A character who has gained another turn is still shown in grey.
        battle.BattleMapVisuals.ToggleCharacterAppearance(actor, false);
        // Spent by an ability or a skip as well as by a move; a gained Turn gives it back below.
        State.HasMovementPerCharacter[actor] = false;
        // Resets a turn that another character gained at the end of his own.
        State.ActingCharacterGainTurnType = GainTurnType.None;
        await ExecutePlayerAction(input, actor, cancellationToken);
        statusCleaner.Clean(isActionOver: true);

        var gained = State.ActingCharacterGainTurnType;
        var isMove = input != SKIP_CHARACTER_TURN_PLAYER_INPUT && input.ability == actor.MoveAbility;
        // After a plain move the character stays the acting one and can still use an ability. A
        // dead actor leaves here too, whatever was gained.
        if (isMove && gained != GainTurnType.Turn || !actor.IsAlive) return;

        controller.OnTurnEnded();
        // With Turn, the character stays in the list and may move again. With None, the turn ends.
        // With another gain it stays in the list, but without movement.
        if (gained == GainTurnType.Turn) State.HasMovementPerCharacter[actor] = true;
        else if (gained == GainTurnType.None) await EndCharacterTurn(actor, input != SKIP_CHARACTER_TURN_PLAYER_INPUT, cancellationToken);
        State.ActingCharacter = null;
    }

    async ValueTask EndCharacterTurn(ICharacter character, bool didAct, CancellationToken cancellationToken)
    {
        // Noted before the durations drop, since the disabling status may end in the next step.
        if (!didAct && character.ContextData.IsCharacterDisabled) State.CharactersWhoLostTurnDueToCantAct.Add(character);
        character.ContextData.DecreaseStatusDurations(StatusDurationDecreaseTime.OnActorTurnEnd);
        // No filter is passed, so effects of other living characters can react as well, while
        // State.ActingCharacter still names the one whose turn ends.
        await ExecuteTimeBasedTrigger<BattleTriggerOnActorTurnEnd>(cancellationToken);
        if (didAct) await ExecuteTimeBasedTrigger<BattleTriggerOnActorUsedAnyAbility>(cancellationToken);
        else await ExecuteTimeBasedTrigger<BattleTriggerOnActorDidntUseAbility>(cancellationToken);
        // Removed only after the moments, during which the character still counts as having a
        // turn.
        State.ActingTeamTurnCharacters.Remove(character);
        State.HasMovementPerCharacter[character] = false;
        battle.BattleMapVisuals.ToggleCharacterAppearance(character, !State.IsEnemyTurn);
    }

    /// Ends the remaining turns of the team, in order.
    async ValueTask SkipTeamTurn(CancellationToken cancellationToken)
    {
        foreach (var character in State.IsEnemyTurn ? State.EnemyActingCharacters : State.FriendlyActingCharacters)
        {
            // Checked at each step, because the effects of one ending turn can change who is still
            // in the list.
            if (!State.ActingTeamTurnCharacters.Contains(character)) continue;
            State.ActingCharacter = character;
            await EndCharacterTurn(character, false, cancellationToken);
            State.ActingCharacter = null;
        }
    }

    static void DecreaseDurations(ImmutableArray<ICharacter> team, StatusDurationDecreaseTime time)
    {
        foreach (var character in team) character.ContextData.DecreaseStatusDurations(time);
    }
}
