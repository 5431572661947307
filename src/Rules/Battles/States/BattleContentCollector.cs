/*
 * Walks through the content of a battle once, in the constructor, and keeps the result. Characters
 * lead to abilities, these to steps, and the steps to statuses and minions, which can lead to
 * further steps. The sets of statuses, steps and summoned ids also mark what has been visited,
 * which ends the recursion when content refers back to itself.
 */
using Game.Battles.Actions.Arrivals;
using Game.Battles.Actions.Statuses;
using Game.Battles.Flow;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Battles.States;

/// Collects all characters and abilities that can appear in a battle, each once, to load their graphics.
public sealed class BattleContentCollector
{
    readonly List<ICharacter> characters = [];
    readonly HashSet<CharacterStatusBaseData> statuses = [];
    readonly HashSet<CharacterAbilityStep> steps = [];
    readonly HashSet<int> summoned = [];
    readonly BattleEngineUtils battle;

    public BattleContentCollector(BattleEngineUtils battle)
    {
        // Has to be set first, as the Add methods read it.
        this.battle = battle;
        var info = battle.BattleInfo;
        var waves = info.enemyCharactersPerWave.Concat(info.friendlyExtrasPerWave ?? []).Concat(info.enemyExtrasPerWave ?? []);
        // Missing dragons and missing waves are null here. Add and the empty fallback skip them.
        foreach (var character in info.localPlayerStartingArmy.Concat([info.FriendlyDragon, info.EnemyDragon]).Concat(waves.SelectMany(wave => wave ?? [])))
            Add(character);
        foreach (var spawn in info.PortalSpawns) AddSummon(spawn.SpawnId);
        foreach (var tile in battle.BattleMapManager.BattleMapData.TileList) Add(tile.TileConfig.AppliesStatus);
    }

    /// All characters that can appear in the battle. Possible minions are included as samples.
    public IReadOnlyList<ICharacter> Characters => characters;

    public IReadOnlyCollection<CharacterStatusBaseData> Statuses => statuses;

    /// The steps of all abilities, traits, talents and statuses that can appear in the battle.
    public IReadOnlyCollection<CharacterAbilityStep> Steps => steps;

    /// <summary>
    /// Doesn't check for repeated characters; for summons, AddSummon does so by id.
    /// </summary>
    void Add(ICharacter? character)
    {
        if (character == null) return;
        characters.Add(character);
        var context = character.ContextData;
        foreach (var ability in context.CharacterAbilities.Concat<CharacterAbilityBase>(context.CharacterTraits).Concat(context.CharacterTalents))
            Add(ability.Steps);
        foreach (var status in battle.StartingStatuses.SelectMany(source => source.GetStatuses(character, battle.BattleInfo))) Add(status);
    }

    void Add(CharacterStatusBaseData? status)
    {
        if (status != null && statuses.Add(status)) Add(status.Steps);
    }

    void Add(IEnumerable<CharacterAbilityStep> more)
    {
        // Where calls steps.Add lazily, so that a step is entered just before its actions are
        // followed, and known steps are passed over. If step A applies a status that contains step
        // B, B is handled in the recursion and skipped when this loop reaches it.
        foreach (var action in more.Where(steps.Add).SelectMany(step => step.Actions))
        {
            foreach (var status in action.AppliedStatuses) Add(status);
            if (action is BattleAtomicActionAddSelfInfiniteStatus own) Add(own.status);
            if (action is not BattleAtomicActionSpawn spawn) continue;
            foreach (var minion in spawn.SpawnedCharactersBaseData) AddSummon(minion.id);
        }
    }

    /// <summary>
    /// The id is entered before the sample is created and searched, so a minion that summons its
    /// own kind gives one sample instead of an endless recursion.
    /// </summary>
    void AddSummon(int id)
    {
        if (summoned.Add(id)) Add(battle.CharacterFactory.CreateCharacterForPreview(id, isDragon: false));
    }
}
