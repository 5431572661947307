/*
 * Translates a type of battle event into a description of its label, by a single switch without
 * any state. The record holds names rather than finished things: Text is a dotted key such as
 * "Battle.Label.Critical", Color a constant from the colour library, and Icon the name of a
 * picture, so whoever uses the record has to resolve them. Color is set in each case, while Text
 * and Icon can be null independently of each other: healing has an icon but no text, a critical
 * hit a text but no icon, and plain damage neither.
 */
using Game.Battles.Visuals;
using static Game.StaticData.Colors.ColorsLibraryConsts.Battle.Labels;

namespace Game.Widgets.FloatingLabels;

/// The text, colour and icon for a type of battle event. Text is null if the label only shows a number.
sealed record BattleLabelStyle(string? Text, string Color, string? Icon = null)
{
    /// <summary>
    /// The amount only matters for MaxHealthChanged, where it picks the icon: -20 gives
    /// "heart-broken", while 0 or 20 gives "health". It isn't put into the record, so the number
    /// itself has to reach the label another way. Several types share a colour constant, for
    /// example ShieldDestroyed with ShieldRemoved, ExtraAction with ExtraTurn, and Resurrect with
    /// Revive; changing such a constant recolours all of them. A type without a case doesn't throw
    /// but falls through to the last line, which gives the default colour with neither text nor
    /// icon, so a new type that needs words must get its own case here.
    /// </summary>
    public static BattleLabelStyle Of(HeroBattleLabelType type, int amount) => type switch
    {
        HeroBattleLabelType.Heal => new(null, HEAL, "health"),
        HeroBattleLabelType.Critical => new("Battle.Label.Critical", CRITICAL),
        HeroBattleLabelType.Blocked => new("Battle.Label.Blocked", BLOCKED, "defense"),
        HeroBattleLabelType.CantAct => new("Battle.Label.CanNotAct", CANT_ACT, "stun"),
        HeroBattleLabelType.ShieldAdded => new("Battle.Label.Shield", SHIELD_ADDED, "defense"),
        HeroBattleLabelType.ShieldRemoved => new("Battle.Label.Shield", SHIELD_REMOVED, "defense"),
        HeroBattleLabelType.NoActionsLeft => new("Battle.Label.NoActions", NO_ACTIONS_LEFT),
        HeroBattleLabelType.NothingToDo => new("Battle.Label.NoTargets", NOTHING_TO_DO),
        HeroBattleLabelType.ExtraTurn => new("Battle.Label.ExtraTurn", EXTRA_TURN, "haste"),
        HeroBattleLabelType.ShieldDestroyed => new("Battle.Label.Shield", SHIELD_REMOVED, "defense"),
        HeroBattleLabelType.Terrified => new("Battle.Label.Terrified", TERRIFIED, "skull"),
        HeroBattleLabelType.StatusesRemoved => new("Battle.Label.StatusesRemoved", STATUSES_REMOVED),
        HeroBattleLabelType.DebuffsRemoved => new("Battle.Label.DebuffsRemoved", DEBUFFS_REMOVED),
        HeroBattleLabelType.BuffsRemoved => new("Battle.Label.BuffsRemoved", BUFFS_REMOVED),
        HeroBattleLabelType.DebuffRemoved => new("Battle.Label.DebuffRemoved", DEBUFFS_REMOVED),
        HeroBattleLabelType.BuffRemoved => new("Battle.Label.BuffRemoved", BUFFS_REMOVED),
        HeroBattleLabelType.ResetAbilitiesCooldown => new("Battle.Label.ZeroCooldown", RESET_ABILITIES_COOLDOWN, "clock"),
        HeroBattleLabelType.MaxAbilitiesCooldown => new("Battle.Label.MaxCooldown", MAX_ABILITIES_COOLDOWN, "clock"),
        HeroBattleLabelType.ForceDefaultAttack => new("Battle.Label.ForcedAttack", FORCE_DEFAULT_ATTACK, "rage"),
        HeroBattleLabelType.Revive => new("Battle.Label.Revive", REVIVE, "health"),
        HeroBattleLabelType.ExtraAction => new("Battle.Label.ExtraAction", EXTRA_TURN, "haste"),
        HeroBattleLabelType.BuffOvershadowed => new("Battle.Label.BuffOvershadowed", BUFF_OVERSHADOWED),
        HeroBattleLabelType.DebuffOvershadowed => new("Battle.Label.DebuffOvershadowed", DEBUFF_OVERSHADOWED),
        HeroBattleLabelType.Damage or HeroBattleLabelType.DirectDamageAttack => new(null, ATTACK),
        HeroBattleLabelType.ReflectDamage => new("Battle.Label.Reflected", REFLECT_DAMAGE, "pierce"),
        HeroBattleLabelType.ReducesAbilitiesCooldown => new("Battle.Label.ReducedCooldown", RESET_ABILITIES_COOLDOWN, "clock"),
        HeroBattleLabelType.Provoked => new("Battle.Label.Provoked", DEFAULT, "rage"),
        HeroBattleLabelType.Resurrect => new("Battle.Label.Ressurect", REVIVE, "health"),
        HeroBattleLabelType.CannotBeKilled => new("Battle.Label.CanNotBeKilled", CANNOT_BE_KILLED),
        HeroBattleLabelType.ReviveBlocked => new("Battle.Label.ReviveBlocked", REVIVE_BLOCKED, "heart-broken"),
        HeroBattleLabelType.BuffExtended => new("Battle.Label.BuffExtended", BUFF_EXTENDED),
        HeroBattleLabelType.DamageImmunity => new("Battle.Label.DamageImmunity", DAMAGE_IMMUNITY, "defense"),
        HeroBattleLabelType.IncreaseDuration => new("Battle.Label.IncreaseDuration", INCREASE_DURATION),
        HeroBattleLabelType.DecreaseDuration => new("Battle.Label.DecreaseDuration", DECREASE_DURATION),
        HeroBattleLabelType.MaxHealthChanged => new("Battle.Label.MaxHealth", DEFAULT, amount < 0 ? "heart-broken" : "health"),
        HeroBattleLabelType.ReflectDebuff => new("Battle.Label.DebuffReflected", REFLECT_DEBUFF),
        HeroBattleLabelType.ExtendedCooldown => new("Battle.Label.ExtendedCooldown", EXTENDED_COOLDOWN, "clock"),
        _ => new(null, DEFAULT),
    };
}
