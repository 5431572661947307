/*
 * Turns damage, healing, critical hits and blocks into log lines. Each method hands over the
 * values and a static lambda that words them. The lambda captures nothing, so whatever it needs
 * must travel in the line's Actor, Target, Number or Other.
 */
using Game.Characters;

namespace Game.Battles.Log;

/// The part that logs damage and healing.
public sealed partial class BattleLogger
{
    /// <summary>
    /// The sign of the change picks the verb and Math.Abs drops it: -30 reads "lost 30 health".
    /// Zero also reads as "lost".
    /// </summary>
    public void LogCharacterHealthChanged(ICharacter character, int change) =>
        Add(static (line, names) => $"{names[line.Actor]} {(line.Number > 0 ? "received" : "lost")} {Math.Abs(line.Number)} health", character, number: change);

    public void LogShieldsGained(ICharacter character, int change) =>
        Add(static (line, names) => $"{names[line.Actor]} {(line.Number > 0 ? "gained" : "lost")} {Math.Abs(line.Number)} shields", character, number: change);

    public void LogBlockedAttack(ICharacter actor, ICharacter target)
        => Add(static (line, names) => $"{names[line.Target]} blocked the attack from {names[line.Actor]}", actor, target);
    public void LogCriticalHit(ICharacter actor, ICharacter target)
        => Add(static (line, names) => $"{names[line.Actor]} landed a critical hit on {names[line.Target]}", actor, target);

    /// <summary>
    /// In the rolls, Number holds the chance in percent and Other is 1 for success.
    /// </summary>
    public void LogCriticalRoll(ICharacter actor, int chance, bool success) =>
        AddRoll(chance, static (line, names) => $"Critical roll for {names[line.Actor]}: {line.Number}% - {Outcome(line)}", actor, null, null, success);

    /// <summary>
    /// The character who is hit is passed as the actor, so names[line.Actor] is the defender here.
    /// Success means that the critical hit is cancelled.
    /// </summary>
    public void LogCriticalCancelRoll(ICharacter target, int chance, bool success) => AddRoll(chance, static (line, names) =>
        $"Critical-cancel roll on {names[line.Actor]}: {line.Number}% - {(line.Other == 1 ? "critical cancelled" : "critical not cancelled")}",
        target, null, null, success);

    public void LogBlockRoll(ICharacter target, int chance, bool success) =>
        AddRoll(chance, static (line, names) => $"Block roll for {names[line.Actor]}: {line.Number}% - {Outcome(line)}", target, null, null, success);
}
