/*
 * Words the course of a battle for its log: who takes part, waves, turns, abilities, triggers,
 * deaths and revivals. Most methods pass their values to Add with a static lambda that builds the
 * text from the line's general slots. What a slot means therefore differs per method, and the
 * casts of What in a lambda must match what its method passes. Describe lists a party for both the
 * opening entry and the enemy entry.
 */
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Game.Stages;

namespace Game.Battles.Log;

/// The part that logs participants, waves and turns.
public sealed partial class BattleLogger
{
    public void LogBattleStarted() => Add(static (line, names) =>
    {
        var info = (BattleInfo)line.What!;
        // Guild bosses have a difficulty of their own. Stage types not named here, or missing
        // stage data, show none.
        var difficulty = info.StageData?.StageType switch
        {
            StageType.GuildBossStage => $" ({info.guildBossDifficulty})",
            StageType.BossStage or StageType.CampaignBattleStage or StageType.VazovidiStage or StageType.TowerAttackStage => $" ({info.difficulty})",
            _ => "",
        };
        return string.Join('\n', [$"{info.StageData?.TitleLocalized} - {info.StageData?.StageType}{difficulty}", "Player party:",
            .. Describe(info.localPlayerStartingArmy, info.FriendlyDragon, false, names), "Battle started"]);
    }, what: battle.BattleInfo);

    /// <summary>
    /// Waves are passed counting from 0 and shown counting from 1.
    /// </summary>
    public void LogWaveStarted(int wave) => Add(static (line, _) => $"---- Wave {line.Number + 1} started ----", number: wave);

    /// <summary>
    /// The list of enemies takes the What slot, so the dragon travels as the actor. Without one,
    /// the entry ends with "Dragon: none".
    /// </summary>
    public void LogEnemyParty(IReadOnlyList<ICharacter> enemies, ICharacter? dragon) =>
        Add(static (line, names) => string.Join('\n', ["Enemy party:", .. Describe((IReadOnlyList<ICharacter>)line.What!, line.Actor, true, names)]),
            dragon, what: enemies);

    public void LogTurnStarted(bool isEnemy) => Add(isEnemy ? static (_, _) => "-- Enemy turn started --" : static (_, _) => "-- Player turn started --");

    /// <summary>
    /// Only active abilities that aren't traits get the leading dashes, which set them apart from
    /// passive effects. Number and Other carry the X and Y of the target position, so a target at X
    /// 3 and Y 4 ends in "(3, 4)".
    /// </summary>
    public void LogAbilityExecuted(CharacterAbilityExecutionDTO dto) => Add(static (line, names) =>
        $"{(line.What is CharacterAbility { IsActiveAbility: true } and not CharacterTrait ? "--- " : "")}{names[line.Actor]} "
            + $"executes {((CharacterAbilityBase)line.What!).DisplayName} ({line.Number}, {line.Other})",
        dto.Character, what: dto.Ability, number: dto.BattleActionOption.targetPosition.X, other: dto.BattleActionOption.targetPosition.Y);

    public void LogTriggerActivated(ICharacter character, CharacterAbilityBase ability) => Add(static (line, names) =>
    {
        // The kind comes from the ability's type; whatever is no talent, trait or status is called
        // an ability.
        var kind = line.What switch { CharacterTalent => "Talent", CharacterTrait => "Trait", CharacterStatus => "Status", _ => "Ability" };
        return $"{kind} triggered: {((CharacterAbilityBase)line.What!).DisplayName} on {names[line.Actor]}";
    }, character, what: ability);

    public void LogDragonSkillCounterChanged(ICharacter character, CharacterAbilityBase ability, int count)
    {
        // A skill that needs a single trigger has no progress to show. With three needed, a count
        // of 2 is logged as "(2/3)".
        if (character.IsDragon && ability.TriggersNeeded > 1)
            Add(
                static (line, names) =>
                    $"Dragon {names[line.Actor]} - Skill {((CharacterAbilityBase)line.What!).DisplayName} "
                        + $"counter changed: ({line.Number}/{((CharacterAbilityBase)line.What).TriggersNeeded})",
                character, what: ability, number: count);
    }

    /// <summary>
    /// The dead character is the line's actor and the killer its target, the reverse of an attack's
    /// entry.
    /// </summary>
    public void LogCharacterDeath(ICharacter character, ICharacter? source, CharacterAbilityBase? ability) => Add(static (line, names) =>
    {
        // An empty display name is treated like a missing ability, so that no empty brackets
        // appear.
        var name = (line.What as CharacterAbilityBase)?.DisplayName is { Length: > 0 } known ? known : null;
        // Without a source, only the ability is named, if known. A source equal to the dead
        // character reads "self-inflicted", and any other source "killed by", each with the
        // ability added when it has a name.
        return names[line.Actor] + " has died" + (line.Target == null ? name == null ? "" : $" (from {name})"
            : line.Target == line.Actor ? name == null ? " (self-inflicted)" : $" (self-inflicted via {name})"
            : $" — killed by {names[line.Target]}" + (name == null ? "" : $" ({name})"));
    }, character, source, ability);

    /// <summary>
    /// The caller supplies the verb, which must read well between the two names.
    /// </summary>
    public void LogCharacterSpawned(ICharacter actor, ICharacter spawned, string verb) =>
        Add(static (line, names) => $"{names[line.Actor]} {line.What} {names[line.Target]}", actor, spawned, verb);

    public void LogCharacterRevived(ICharacter actor, ICharacter character)
        => Add(static (line, names) => $"{names[line.Actor]} revived {names[line.Target]}", actor, character);

    /// <summary>
    /// Source and name are each optional. With neither, the text stops after "blocked".
    /// </summary>
    public void LogReviveBlocked(ICharacter character, ICharacter? source, string? sourceName) => Add(static (line, names) =>
        $"{names[line.Actor]} can't be revived — blocked{(line.Target == null ? "" : $" by {names[line.Target]}")}"
            + $"{(line.What is "" or null ? "" : $" ({line.What})")}", character, source, sourceName);

    public void LogCharacterGainTurn(ICharacter character, bool isActionOnly) =>
        Add(static (line, names) => $"{names[line.Actor]} gained an extra {(line.Number == 1 ? "action" : "turn")}", character, number: isActionOnly ? 1 : 0);

    /// Describes a party that isn't in a battle: the name, level, rank and ascension of each character, one per line.
    public static string DescribeParty(IEnumerable<ICharacter> characters) => string.Join('\n', characters.Select((character, i) =>
        $"{i + 1}. {character.UnLocalizedDisplayName} (Level: {character.Level}, Rank: {character.Rank}, Ascend: {character.AscensionLevel})"));

    /// <summary>
    /// Runs only when the result is enumerated, so levels and positions are those of that moment.
    /// The dragon comes last, without a number or a position.
    /// </summary>
    static IEnumerable<string> Describe(IEnumerable<ICharacter> party, ICharacter? dragon, bool isEnemy, Names names) => party
        .Select((member, i) => $"{i + 1}. {names.Get(member, isEnemy)} (Pos: {member.Position}, Level: {member.Level}, "
            + $"Rank: {member.Rank}, Ascend: {member.AscensionLevel}{names.SetsOf(member)})")
        .Append(dragon == null
            ? "Dragon: none" : $"Dragon: {names.Get(dragon, isEnemy)} (Level: {dragon.Level}, Rank: {dragon.Rank}, Ascend: {dragon.AscensionLevel})");
}
