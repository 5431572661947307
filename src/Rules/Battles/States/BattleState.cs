/*
 * Sorts the characters of a battle into living and dead, friends and enemies, summons and extras,
 * and moves them between these lists on arrival, death and revival. A character has to go through
 * Join before he is put into a team, since IsEnemy reads the side that Join has set. The setters
 * and AddExtraCharacter leave ActingCharacters alone, so RecalculateActingCharacters has to
 * follow, and UpdateTurnSafeCharacters after it. The lists are immutable arrays: whoever iterates
 * over one keeps the state from the start of the loop while the properties get new arrays.
 */
using System.Collections.Immutable;
using Game.Battles.Actions.Arrivals;
using Game.Battles.Flow;
using Game.Characters;
using Infrastructure.Logging;

namespace Game.Battles.States;

/// Stores the characters and turns of a battle. Contains no rules.
public sealed partial class BattleState(BattleEngineUtils battle) : IBattleState
{
    readonly List<ICharacter> allowedForDeletion = [];
    /// <summary>
    /// The next number for a character who is new to this battle.
    /// </summary>
    int charactersCount;

    /// <summary>
    /// The living of both sides, friends first after a recalculation. Characters who are summoned
    /// or revived later are added at the end.
    /// </summary>
    public ImmutableArray<ICharacter> ActingCharacters { get; private set; } = [];
    public ImmutableArray<ICharacter> FriendlyActingCharacters { get; private set; } = [];
    public ImmutableArray<ICharacter> EnemyActingCharacters { get; private set; } = [];
    public ImmutableArray<ICharacter> FriendlyDeadCharacters { get; private set; } = [];
    public ImmutableArray<ICharacter> EnemyDeadCharacters { get; private set; } = [];
    public ICharacter? FriendlyDragon { get; private set; }
    public ICharacter? EnemyDragon { get; private set; }
    /// <summary>
    /// A snapshot of ActingCharacters from the last UpdateTurnSafeCharacters. Deaths don't shorten
    /// it, so it can contain dead characters, while summoned and revived ones are added at once.
    /// </summary>
    public ImmutableArray<ICharacter> TurnSafeCharacters { get; private set; } = [];
    public ImmutableArray<ICharacter> TurnSafeCharactersAndDragons { get; private set; } = [];
    /// <summary>
    /// Pairs of summoner and summoned character. A pair moves to DeadSpawnedCharacters when the
    /// summoned one dies, and back when he is revived.
    /// </summary>
    public ImmutableArray<Summon> SpawnedCharacters { get; private set; } = [];
    public ImmutableArray<Summon> DeadSpawnedCharacters { get; private set; } = [];
    /// <summary>
    /// Stays true when the summon is revived or the dead summons are cleared.
    /// </summary>
    public bool HasAnySummonDied { get; private set; }
    public ImmutableArray<ICharacter> ExtraCharacters { get; private set; } = [];
    ImmutableArray<ICharacter> deadExtraCharacters = [];

    public bool IsWaveBeingSetUp { get; set; }
    public bool IsInstantBattle { get; set; }
    public bool ShouldNotAwaitCharacterAnimations { get; set; }
    public bool IsGuaranteedKillAction { get; set; }
    public int Wave { get; set; }
    public int TotalWaves { get; set; }

    /// <summary>
    /// A character who hasn't joined this battle counts as a friend, even if he was an enemy in
    /// another one.
    /// </summary>
    public bool IsEnemy(ICharacter character) => character.ContextData.Battle == battle && character.ContextData.IsEnemy;
    public bool IsSameTeam(ICharacter a, ICharacter b) => IsEnemy(a) == IsEnemy(b);

    /// <summary>
    /// The comparison flips the side on request. For an enemy, true != false gives the enemies as
    /// his own team, and true != true gives the friends as the opposite one.
    /// </summary>
    public ImmutableArray<ICharacter> GetCharacterActingTeam(ICharacter character, bool isOppositeTeam) =>
        IsEnemy(character) != isOppositeTeam ? EnemyActingCharacters : FriendlyActingCharacters;

    public ImmutableArray<ICharacter> GetDeadCharacters(ICharacter character, bool isOppositeTeam) =>
        IsEnemy(character) != isOppositeTeam ? EnemyDeadCharacters : FriendlyDeadCharacters;

    /// <summary>
    /// If three of a team are dead, among them the character himself and a summon, the result is 1.
    /// </summary>
    public int CountDeadAlliesExcludingSpawned(ICharacter character)
    {
        var count = 0;
        foreach (var dead in GetDeadCharacters(character, false)) if (dead != character && !IsDeadSummon(dead)) count++;
        return count;
    }

    /// <summary>
    /// IsAlive is checked as well, since a summon can have died without having been moved to the
    /// dead yet.
    /// </summary>
    public bool HasLivingSpawnedCharacters(ICharacter character)
    {
        foreach (var summon in SpawnedCharacters) if (summon.Summoner == character && summon.Spawned.IsAlive) return true;
        return false;
    }

    /// <summary>
    /// Summons and extras count as members too, so a hero with one living minion isn't the last.
    /// </summary>
    public bool IsLastCharacterInGroup(ICharacter character) => GetCharacterActingTeam(character, false).Length == 1;

    /// <summary>
    /// Searches the living summons, so the result is null for a dead summon as well as for a
    /// character whom nobody has summoned.
    /// </summary>
    public ICharacter? GetSpawnParent(ICharacter spawnee)
    {
        foreach (var summon in SpawnedCharacters) if (summon.Spawned == spawnee) return summon.Summoner;
        return null;
    }

    public bool IsExtraCharacter(ICharacter character) => Contains(ExtraCharacters, character);

    public bool IsWaveOver() => DidFriendlyTeamLose() || DidEnemyTeamLose();
    /// <summary>
    /// A defeat ends the battle in any wave, a victory just in the last one. Waves count from 0: of
    /// 3 waves, the last has Wave 2.
    /// </summary>
    public bool IsBattleOver() => DidFriendlyTeamLose() || DidEnemyTeamLose() && TotalWaves == Wave + 1;

    /// True if the player's side has lost: only summoned characters are left, or helpers that don't belong to the party, such as a tower's war machine.
    public bool DidFriendlyTeamLose()
    {
        foreach (var friend in FriendlyActingCharacters) if (GetSpawnParent(friend) == null && !IsExtraCharacter(friend)) return false;
        return true;
    }

    /// True if the enemies have lost: only objects that can't be fought are left, and nobody will arrive through a portal.
    public bool DidEnemyTeamLose()
    {
        foreach (var enemy in EnemyActingCharacters)
            if (enemy.Type is not (CharacterTypes.CharacterTypeDynamicBattleObject or CharacterTypes.CharacterTypeUninteractable) || IsOpenPortal(enemy))
                return false;
        return true;
    }

    /// <summary>
    /// A portal counts as open while spawns are still due after the turns taken so far. It then
    /// keeps the wave going, although its type alone wouldn't.
    /// </summary>
    bool IsOpenPortal(ICharacter character) => battle.PortalSummonsManager.HasUpcomingSpawns(TurnsTaken)
        && character.ContextData.CharacterAbilities.Exists(static ability => ability.HasActionOfType<BattleAtomicActionPortalSpawn>());

    public event Action<ICharacter>? OnCharacterLifeStateChanged;

    /// <summary>
    /// Replaces the whole side and forgets its dead. Characters who were already in this battle
    /// keep their numbers, see Join.
    /// </summary>
    public void SetFriendlyCharacters(IEnumerable<ICharacter> characters, ICharacter? dragon)
    {
        FriendlyActingCharacters = [.. characters];
        FriendlyDeadCharacters = [];
        FriendlyDragon = dragon;
        Join(FriendlyActingCharacters, dragon, isEnemy: false);
    }

    public void SetEnemyCharacters(IEnumerable<ICharacter> characters, ICharacter? dragon)
    {
        EnemyActingCharacters = [.. characters];
        EnemyDeadCharacters = [];
        EnemyDragon = dragon;
        Join(EnemyActingCharacters, dragon, isEnemy: true);
        // The first enemy is the boss. With an empty list the former boss stays, and the damage
        // total isn't reset here.
        if (battle.BattleInfo.IsBossBattle && EnemyActingCharacters is [var boss, ..]) BossCharacter = boss;
    }

    /// <summary>
    /// A repeated call for a living extra does nothing, so he can't be in the team twice.
    /// </summary>
    public void AddExtraCharacter(ICharacter extraCharacter, bool isEnemy)
    {
        if (IsExtraCharacter(extraCharacter)) return;
        ExtraCharacters = ExtraCharacters.Add(extraCharacter);
        Join(extraCharacter, isEnemy);
        AddToTeam(extraCharacter);
    }

    public void RecalculateActingCharacters() => ActingCharacters = [.. FriendlyActingCharacters, .. EnemyActingCharacters];

    /// <summary>
    /// Both dragons are inserted at the front, the friendly one last, so A and B become friendly
    /// dragon, enemy dragon, A, B. A missing dragon is left out.
    /// </summary>
    public void UpdateTurnSafeCharacters()
    {
        TurnSafeCharacters = ActingCharacters;
        battle.Listeners.Invalidate();
        TurnSafeCharactersAndDragons = ActingCharacters;
        if (EnemyDragon != null) TurnSafeCharactersAndDragons = TurnSafeCharactersAndDragons.Insert(0, EnemyDragon);
        if (FriendlyDragon != null) TurnSafeCharactersAndDragons = TurnSafeCharactersAndDragons.Insert(0, FriendlyDragon);
    }

    /// <summary>
    /// The summon gets the side of its summoner. Join comes first, because AddToTeam asks for that
    /// side.
    /// </summary>
    public void AddSpawnedCharacter(ICharacter actor, ICharacter spawnedCharacter)
    {
        Join(spawnedCharacter, IsEnemy(actor));
        SpawnedCharacters = SpawnedCharacters.Add(new(actor, spawnedCharacter));
        AddToTurn(actor, spawnedCharacter);
        AddToTeam(spawnedCharacter);
    }

    /// Revives a character on its own side, regardless of who revives it.
    public void ReviveCharacter(ICharacter actor, ICharacter reviveCharacter)
    {
        // The actor matters just for the turn: the newcomer can act now if the actor's side has
        // it. An unknown character is reported but still joins his team.
        AddToTurn(actor, reviveCharacter);
        if (!Contains(GetDeadCharacters(reviveCharacter, false), reviveCharacter))
            VududuzLogger.LogReportedError($"Trying to revive unknown character {reviveCharacter}");

        // Removing from both lists spares a choice of side, as Remove leaves a list without the
        // character unchanged.
        FriendlyDeadCharacters = FriendlyDeadCharacters.Remove(reviveCharacter);
        EnemyDeadCharacters = EnemyDeadCharacters.Remove(reviveCharacter);
        AddToTeam(reviveCharacter);
        // The loop runs over the array as it was at its start, so replacing the property inside is
        // allowed.
        foreach (var summon in DeadSpawnedCharacters)
        {
            if (summon.Spawned != reviveCharacter) continue;
            DeadSpawnedCharacters = DeadSpawnedCharacters.Remove(summon);
            SpawnedCharacters = SpawnedCharacters.Add(summon);
        }
        if (Contains(deadExtraCharacters, reviveCharacter))
        {
            deadExtraCharacters = deadExtraCharacters.Remove(reviveCharacter);
            ExtraCharacters = ExtraCharacters.Add(reviveCharacter);
        }
        // Raised after the lists have been changed, so that listeners see the new state. The same
        // holds for a death.
        OnCharacterLifeStateChanged?.Invoke(reviveCharacter);
    }

    /// <summary>
    /// Someone who isn't in his living team is reported and ignored, so a second call for the same
    /// death doesn't enter him among the dead twice.
    /// </summary>
    public void RemoveCharacterDueToDeath(ICharacter character)
    {
        if (!Contains(GetCharacterActingTeam(character, false), character))
        {
            battle.Log.ReportError($"Trying to remove unknown character {character}");
            return;
        }

        ActingCharacters = ActingCharacters.Remove(character);
        ActingTeamTurnCharacters.Remove(character);
        // A permission to delete him, given while he was alive, is withdrawn at his death.
        allowedForDeletion.Remove(character);
        if (IsEnemy(character))
        {
            EnemyActingCharacters = EnemyActingCharacters.Remove(character);
            EnemyDeadCharacters = EnemyDeadCharacters.Add(character);
        }
        else
        {
            FriendlyActingCharacters = FriendlyActingCharacters.Remove(character);
            FriendlyDeadCharacters = FriendlyDeadCharacters.Add(character);
        }
        // Keeps the summoner in the pair, so that a revived summon belongs to him again.
        foreach (var summon in SpawnedCharacters)
        {
            if (summon.Spawned != character) continue;
            SpawnedCharacters = SpawnedCharacters.Remove(summon);
            DeadSpawnedCharacters = DeadSpawnedCharacters.Add(summon);
            HasAnySummonDied = true;
        }
        if (IsExtraCharacter(character))
        {
            ExtraCharacters = ExtraCharacters.Remove(character);
            deadExtraCharacters = deadExtraCharacters.Add(character);
        }
        OnCharacterLifeStateChanged?.Invoke(character);
    }

    /// <summary>
    /// Dead summons must leave the dead of their team as well. Otherwise IsDeadSummon would no
    /// longer recognise them, and CountDeadAlliesExcludingSpawned would count them as fallen
    /// allies. Forget comes first because it needs the list that is emptied next.
    /// </summary>
    public void ClearDeadSpawnedCharacters()
    {
        Forget(DeadSpawnedCharacters.Select(summon => summon.Spawned));
        DeadSpawnedCharacters = [];
    }

    public void ClearDeadExtraCharacters()
    {
        Forget(deadExtraCharacters);
        deadExtraCharacters = [];
    }

    public void MarkCharacterAllowedForDeletionRegardlessOfType(ICharacter character) => allowedForDeletion.Add(character);
    public bool IsCharacterAllowedForDeletionRegardlessOfType(ICharacter character) => allowedForDeletion.Contains(character);

    /// <summary>
    /// The dead may come from both sides. RemoveRange ignores those that a list doesn't contain.
    /// </summary>
    void Forget(IEnumerable<ICharacter> dead)
    {
        FriendlyDeadCharacters = FriendlyDeadCharacters.RemoveRange(dead);
        EnemyDeadCharacters = EnemyDeadCharacters.RemoveRange(dead);
    }

    void Join(ImmutableArray<ICharacter> characters, ICharacter? dragon, bool isEnemy)
    {
        foreach (var character in characters) Join(character, isEnemy);
        if (dragon != null) Join(dragon, isEnemy);
    }

    /// <summary>
    /// Someone who is already in this battle keeps his number, such as 4; a newcomer gets the next
    /// one, starting from 0. The old battle is compared before JoinBattle is called with the new
    /// one. Listeners are invalidated because the set of characters has changed.
    /// </summary>
    void Join(ICharacter character, bool isEnemy)
    {
        var known = character.ContextData;
        known.JoinBattle(battle, known.Battle == battle ? known.Number : charactersCount++, isEnemy);
        character.ShouldCacheStats = true;
        battle.Listeners.Invalidate();
    }

    /// <summary>
    /// Needs a character who has joined, or an enemy would land among the friends.
    /// </summary>
    void AddToTeam(ICharacter character)
    {
        if (IsEnemy(character)) EnemyActingCharacters = EnemyActingCharacters.Add(character);
        else FriendlyActingCharacters = FriendlyActingCharacters.Add(character);
    }

    bool IsDeadSummon(ICharacter character)
    {
        foreach (var summon in DeadSpawnedCharacters) if (summon.Spawned == character) return true;
        return false;
    }

    /// <summary>
    /// Compares references, so a copy of a hero with the same serial id isn't found.
    /// </summary>
    static bool Contains(ImmutableArray<ICharacter> characters, ICharacter character)
    {
        foreach (var each in characters) if (each == character) return true;
        return false;
    }
}
