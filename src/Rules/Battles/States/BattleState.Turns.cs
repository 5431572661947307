/*
 * Keeps track of whose turn it is, how many turns each side has taken, and the damage to the boss.
 * ActingTeamTurnCharacters and HasMovementPerCharacter together describe the side that has the
 * turn; CharacterGainTurn and AddToTurn change both so that a character can act again or join in.
 */
using Game.Battles.Atomics;
using Game.Characters;
using Infrastructure.Logging;

namespace Game.Battles.States;

public sealed partial class BattleState
{
    public ICharacter? ActingCharacter { get; set; }
    public GainTurnType ActingCharacterGainTurnType { get; set; }
    public List<ICharacter> ActingTeamTurnCharacters { get; } = [];
    public HashSet<ICharacter> CharactersWhoLostTurnDueToCantAct { get; } = [];
    /// <summary>
    /// A key means that the character takes part in the current turn of his side; the value tells
    /// whether he has his movement. A missing key is therefore not the same as false.
    /// </summary>
    public Dictionary<ICharacter, bool> HasMovementPerCharacter { get; } = [];
    public bool IsEnemyTurn { get; set; }

    public int TurnsTaken { get; private set; }
    public int EnemyTurnsTaken { get; private set; }
    public int TurnsTakenInWave { get; private set; }
    public int EnemyTurnsTakenInWave { get; private set; }

    public ICharacter? BossCharacter { get; private set; }
    public int TotalBossDamageInflicted { get; private set; }
    public bool DidKillBoss { get; private set; }
    public event Action<int>? OnBossDamageTaken;

    public void ResetTurnsTaken()
    {
        TurnsTaken = EnemyTurnsTaken = 0;
        ResetTurnTakenInWave();
    }

    public void ResetTurnTakenInWave() => TurnsTakenInWave = EnemyTurnsTakenInWave = 0;

    public void IncrementTurnsTaken()
    {
        if (IsEnemyTurn) (EnemyTurnsTaken, EnemyTurnsTakenInWave) = (EnemyTurnsTaken + 1, EnemyTurnsTakenInWave + 1);
        else (TurnsTaken, TurnsTakenInWave) = (TurnsTaken + 1, TurnsTakenInWave + 1);
    }

    /// <summary>
    /// True if the character gained something. The acting character's gain can rise but not fall,
    /// so asking for the same gain twice returns false the second time. For others, one who has
    /// left the list returns to it, and a full turn also restores the movement. One who still waits
    /// with his movement gains nothing.
    /// </summary>
    public bool CharacterGainTurn(ICharacter character, bool gainActionOnly)
    {
        if (!Contains(ActingCharacters, character))
        {
            VududuzLogger.LogReportedError($"Trying to gain turn for non acting character {character}");
            return false;
        }
        if (!HasMovementPerCharacter.TryGetValue(character, out var hasMovement)) return false;

        if (character == ActingCharacter)
        {
            var wanted = gainActionOnly ? GainTurnType.Action : GainTurnType.Turn;
            if (ActingCharacterGainTurnType >= wanted) return false;
            ActingCharacterGainTurnType = wanted;
            return true;
        }

        var isBack = !ActingTeamTurnCharacters.Contains(character);
        if (isBack) ActingTeamTurnCharacters.Add(character);
        if (hasMovement || gainActionOnly) return isBack;
        HasMovementPerCharacter[character] = true;
        return true;
    }

    /// <summary>
    /// Damage arrives as a negative delta: after 50 points, a delta of -30 makes the total 80.
    /// Healing doesn't lower it. Health must already be updated, since IsAlive decides about the
    /// kill, and DidKillBoss then stays true. Listeners get the total instead of the single hit.
    /// </summary>
    public void HandleCharacterHealthChanged(ICharacter target, int delta)
    {
        if (delta >= 0 || target != BossCharacter) return;
        TotalBossDamageInflicted -= delta;
        DidKillBoss |= !target.IsAlive;
        OnBossDamageTaken?.Invoke(TotalBossDamageInflicted);
    }

    /// Adds a summoned or revived character to those who can act. `actor` is the character who has summoned or revived it. If his side has the turn, the new
    /// character can still act in it.
    void AddToTurn(ICharacter actor, ICharacter newCharacter)
    {
        // A revived character can still be in the turn-safe lists, because death doesn't remove
        // him from them. Without the checks he would be there twice.
        if (!Contains(ActingCharacters, newCharacter)) ActingCharacters = ActingCharacters.Add(newCharacter);
        if (!Contains(TurnSafeCharacters, newCharacter)) TurnSafeCharacters = TurnSafeCharacters.Add(newCharacter);
        if (!Contains(TurnSafeCharactersAndDragons, newCharacter)) TurnSafeCharactersAndDragons = TurnSafeCharactersAndDragons.Add(newCharacter);
        battle.Listeners.Invalidate();                            // revived characters react to events again
        // Without a key for the actor, his side doesn't have the turn, so the newcomer has to wait
        // for it.
        if (!HasMovementPerCharacter.ContainsKey(actor)) return;

        if (!ActingTeamTurnCharacters.Contains(newCharacter)) ActingTeamTurnCharacters.Add(newCharacter);
        HasMovementPerCharacter[newCharacter] = true;
    }
}
