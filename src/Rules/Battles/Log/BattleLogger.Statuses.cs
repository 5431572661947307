/*
 * Turns what happens to statuses (chance rolls, additions, removals, thefts, duration changes)
 * into battle log entries. The methods hand Add or AddRoll a static function and the raw values,
 * and the text is built later, when the log is read. Static functions can't capture anything, so
 * whatever a text needs must travel in the fields of Event. Number therefore holds a chance, a
 * StatusAdditionResult, a StatusEffectType or a number of turns, and the function must read it
 * back as what its own method stored.
 */
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Log;

/// The part that logs statuses.
public sealed partial class BattleLogger
{
    /// <summary>
    /// A roll with a chance of 0 or 100 leaves no entry, because AddRoll keeps just 1 to 99. The
    /// success flag ends up in Other, from which Outcome reads it.
    /// </summary>
    public void LogStatusApplyChanceRoll(ICharacter actor, ICharacter target, CharacterStatusBaseData status, int chance, bool success) =>
        AddRoll(chance, static (line, names) => $"{names[line.Actor]} attempts {Status(line)} on {names[line.Target]} ({line.Number}%) - {Outcome(line)}",
            actor, target, status, success);

    /// <summary>
    /// The target goes into the Actor slot, so names[line.Actor] is his name here. A failed roll
    /// leaves no entry.
    /// </summary>
    public void LogExtendBuffRoll(ICharacter target, CharacterStatusBaseData status, int chance, bool success)
    {
        if (success)
            AddRoll(chance, static (line, names) => $"{names[line.Actor]} extended {Status(line)} duration ({line.Number}% chance)",
                target, null, status, success);
    }

    /// <summary>
    /// The result travels as an int in Number and is cast back for the switch. A value without a
    /// case of its own is reported as overshadowed.
    /// </summary>
    public void LogCharacterGotStatus(ICharacter actor, ICharacter target, CharacterStatusBaseData status, StatusAdditionResult result)
        => Add(static (line, names) => (StatusAdditionResult)line.Number switch
    {
        StatusAdditionResult.Added => $"{names[line.Actor]} added {Status(line)} to {names[line.Target]}",
        StatusAdditionResult.Existing => $"{names[line.Actor]} added an existing {Status(line)} to {names[line.Target]}",
        StatusAdditionResult.Blocked => $"{names[line.Target]} blocked {Status(line)} status addition",
        StatusAdditionResult.BlockedByBlockStatus =>
            $"{names[line.Actor]} tried to apply {Status(line)} to {names[line.Target]} but it was blocked by {Blocker(line)}",
        StatusAdditionResult.Immune => $"{names[line.Target]} is immune to {Status(line)} status addition",
        _ => $"{Status(line)} status is overshadowed on {names[line.Target]}",
    }, actor, target, status, (int)result);

    public void LogCharacterGotStatusFromTile(BattleTileObjectType? tileObject, ICharacter character,
        CharacterStatusBaseData status, StatusAdditionResult result) => Add(static (line, names) =>
    {
        // Other can't hold null, so -1 marks a missing tile object.
        var thing = line.Other < 0 ? "unknown tile object" : ((BattleTileObjectType)line.Other).ToString();
        // The switch binds tighter than the +, so it picks just the ending of the sentence.
        return $"{names[line.Actor]} stepped on {thing} " + (StatusAdditionResult)line.Number switch
        {
            StatusAdditionResult.Added => $"and added {Status(line)}",
            StatusAdditionResult.Existing => $"and added an existing {Status(line)}",
            StatusAdditionResult.Blocked => $"but blocked {Status(line)} addition",
            StatusAdditionResult.BlockedByBlockStatus => $"but {Status(line)} was blocked by {Blocker(line)}",
            StatusAdditionResult.Immune => $"but is immune to {Status(line)}",
            _ => $"but {Status(line)} is overshadowed",
        };
    }, character, null, status, (int)result, tileObject is { } known ? (int)known : -1);

    public void LogStatusRemoved(CharacterStatusBaseData status) => Add(static (line, _) => $"{Status(line)} removed", what: status);

    public void LogCharacterStatusesRemoved(ICharacter target, IReadOnlyList<CharacterStatusBaseData> statuses)
    {
        // Adds one entry per status, in list order. An empty list logs nothing.
        foreach (var status in statuses) Add(static (line, names) => $"{names[line.Actor]} removed {Status(line)} status", target, what: status);
    }

    public void LogStatusesRemovalByType(ICharacter target, StatusEffectType type) =>
        Add(static (line, names) => $"Removing all {(StatusEffectType)line.Number}s from {names[line.Actor]}", target, number: (int)type);

    public void LogRandomStatusRemovalByType(ICharacter target, StatusEffectType type) =>
        Add(static (line, names) => $"Removing random {(StatusEffectType)line.Number} from {names[line.Actor]}", target, number: (int)type);

    public void LogStatusStolen(ICharacter actor, ICharacter target, CharacterStatusBaseData status) =>
        Add(static (line, names) => $"{names[line.Actor]} stole {Status(line)} from {names[line.Target]}", actor, target, status);

    public void LogStatusDurationChanged(ICharacter target, CharacterStatusBaseData status, int turns) =>
        Add(static (line, names) => $"{Status(line)} duration changed by {line.Number} turns on {names[line.Actor]}", target, what: status, number: turns);

    /// <summary>
    /// Works just for entries whose What is a status. The name is read when the log is formatted,
    /// not when the event is added.
    /// </summary>
    static string Status(Event line) => ((CharacterStatusBaseData)line.What!).DisplayName;
    /// <summary>
    /// The entry holds the blocked status, not the one that blocked it, so the blocker is inferred:
    /// a blocked debuff gives "Block Debuffs", any other type "Block Buffs".
    /// </summary>
    static string Blocker(Event line) => ((CharacterStatusBaseData)line.What!).EffectType == StatusEffectType.Debuff ? "Block Debuffs" : "Block Buffs";
}
