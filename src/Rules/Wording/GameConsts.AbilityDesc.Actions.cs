/*
 * Supplies the building blocks for describing what an ability's action does. Action holds sentence
 * patterns written in English, into which callers put target phrases and either tags or finished
 * texts; ActionValues makes the localized values meant for such places. The two have to agree on
 * signs, percent signs and spaces, since the patterns join their pieces without checking them.
 * Most patterns start with a verb in the third person because the caller names the actor before
 * them, while a few start with the target instead. The small helpers at the end of Action keep
 * recurring pieces the same in all patterns.
 */
using Game.Battles;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Statuses;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Wording;

public static partial class GameConsts
{
    public static partial class AbilityDesc
    {
        /// What an action does; its subject is the acting character.
        public static class Action
        {
            /// <summary>
            /// The hit count appears only from two hits on: with 3 the text starts "deals 3 hits X"
            /// before the damage tag, with 1 it is just "deals" and the tag. The flags are
            /// independent, and each adds its own full sentence, always in this order.
            /// </summary>
            public static string Attack(string targetClause, int attacksCount, string damagePerHitTag, bool ignoreShield, bool ignoreDefense, bool cannotBeBlocked)
                => $"deals {(attacksCount > 1 ? $"{attacksCount} hits X " : "")}{damagePerHitTag} to {targetClause}."
                    + (ignoreShield ? " This attack ignores any shields the target(s) may have." : "")
                    + (ignoreDefense ? " This attack ignores the defense stat of the target." : "")
                    + (cannotBeBlocked ? " This attack cannot be blocked." : "");

            public static string AttackWithDefaultAbility() => "attacks the relevant target with a default skill.";
            public static string Kill(string targetClause) => $"instantly kills {targetClause}.";

            /// <summary>
            /// `isHeal` selects both the verb and the preposition, giving "heals … to" or "reduces
            /// … from". The upgrade clause follows the HP clause without a space, so it must bring
            /// its own leading space or be empty.
            /// </summary>
            public static string ChangeHealth(string targetClause, string hpRatioTag, string upgradeClauseTag, bool isHeal, AbilityBaseHealthValue baseHealthValue)
                => $"{(isHeal ? "heals" : "reduces")} {HpClause(hpRatioTag, baseHealthValue)}{upgradeClauseTag} {(isHeal ? "to" : "from")} {targetClause}.";

            /// <summary>
            /// The direction comes from the sign of the multiplier, and zero counts as a reduction.
            /// The number in the tag should have no sign, as the verb already tells the direction.
            /// </summary>
            public static string ChangeHealthSelf(string hpRatioTag, string upgradeClauseTag, float healthMultiplier)
                => $"{(healthMultiplier > 0 ? "heals" : "reduces")} {HpClause(hpRatioTag, AbilityBaseHealthValue.SelfMaxHealth)}{upgradeClauseTag}.";

            /// <summary>
            /// The percentage can refer to any of the base values in HpClause, not just to the
            /// target's maximum.
            /// </summary>
            public static string ChangeMaxHealth(string targetClause, string hpRatioTag, AbilityBaseHealthValue baseHealthValue)
                => $"Reduces {targetClause} max HP by {HpClause(hpRatioTag, baseHealthValue)}.";

            /// <summary>
            /// `maxShields` only decides whether a limit is mentioned; the number shown comes from
            /// `maxShieldsTag`. Zero or less means that no limit is stated, and the tag is then
            /// unused.
            /// </summary>
            public static string AddShields(string targetClause, string shieldsToAddTag, string maxShieldsTag, int maxShields)
                => $"adds {shieldsToAddTag} to {targetClause}{(maxShields > 0 ? $" up to a maximum of {maxShieldsTag}" : "")}.";
            public static string DestroyShields(string targetClause, string shieldsTag) => $"destroys up to {shieldsTag} of {targetClause}.";
            public static string StealShields(string targetClause, string shieldsTag) => $"steals up to {shieldsTag} from {targetClause} and applies to this actor.";
            public static string DestroyAllShields(string targetClause) => $"destroys all shields for {targetClause}.";

            /// <summary>
            /// The pattern has no verb of its own, so `chanceTagOrText` must supply it, either as a
            /// tag whose value contains one or as plain text.
            /// </summary>
            public static string ApplyStatus(string targetClause, StatusLifespan lifespan, string statusTag, string chanceTagOrText, string durationTag)
                => $"{chanceTagOrText} {statusTag} to {targetClause} {Lifespan(lifespan, durationTag)}.";
            /// <summary>
            /// `durationTag` shows up only for lifespans that are counted in turns, see Lifespan.
            /// </summary>
            public static string UpgradeStatus(string targetClause, StatusLifespan lifespan, string existingStatusTag, string statusToApplyTag, string durationTag)
                => $"{targetClause} with {existingStatusTag} will get {statusToApplyTag} {Lifespan(lifespan, durationTag)} instead.";
            public static string ForceAction(string targetClause, string statusClause) => $"forces {targetClause} to {statusClause}";

            /// <summary>
            /// The statuses are listed with commas in the order given. The chance is written out as
            /// a number here, not as a tag.
            /// </summary>
            public static string RemoveStatuses(string targetClause, IEnumerable<string> statusTags, int chancePerTarget)
                => $"{Removes(chancePerTarget)} {string.Join(", ", statusTags)} from {targetClause}";
            /// <summary>
            /// Names a whole group of statuses by effect type, so no status tags are needed.
            /// </summary>
            public static string RemoveStatusesByType(string targetClause, int chancePerTarget, StatusEffectType statusEffectType)
                => $"{Removes(chancePerTarget)} all {Lower(statusEffectType)} statuses from {targetClause}.";
            public static string RemoveRandomStatusByType(string targetClause, int chancePerTarget, StatusEffectType statusEffectType)
                => $"{Removes(chancePerTarget)} a random {Lower(statusEffectType)} status from {targetClause}.";
            /// <summary>
            /// Uses the enum member's name directly, not the localized name that Lower gives the
            /// neighbouring patterns.
            /// </summary>
            public static string CopyStatuses(StatusEffectType statusEffectType, string targetClause, string durationTag)
                => $"applies all {statusEffectType}(s) from self to {targetClause} for {durationTag}.";
            /// <summary>
            /// The verb has to come from `chanceTag`, since the pattern goes straight on with the
            /// status.
            /// </summary>
            public static string ChangeSpecificStatusDuration(string targetClause, string statusTag, string chanceTag, string durationTag)
                => $"{chanceTag} {statusTag} duration by {durationTag} on {targetClause}";

            /// <summary>
            /// The "s" is added to the localized effect name only when all statuses are meant,
            /// giving "a single duration based" plus the name, or "all duration based" plus the
            /// name and "s".
            /// </summary>
            public static string ChangeStatusDuration(string targetClause, StatusEffectType statusEffectType, bool isRandom, string chanceTag, string durationTag)
                => $"{chanceTag} {(isRandom ? "a single" : "all")} duration based {Lower(statusEffectType)}{(isRandom ? "" : "s")} on {targetClause} by {durationTag}";
            /// <summary>
            /// As in ApplyStatus, the verb is part of `chanceTagOrText`. CopyBuffsToSelf has no
            /// chance and so has a fixed verb.
            /// </summary>
            public static string StealBuffs(string targetClause, string durationTag, bool isRandom, string chanceTagOrText)
                => $"{chanceTagOrText} {Buffs(isRandom)} from {targetClause} and sets it on this actor for {durationTag}.";
            public static string CopyBuffsToSelf(string targetClause, string durationTag, bool isRandom)
                => $"copies {Buffs(isRandom)} from {targetClause} and sets it on this actor for {durationTag}.";

            /// <summary>
            /// `isFull` switches between two different sentences: to the maximum, or one turn more.
            /// The single turn is fixed in the text, so an action that adds more turns would need
            /// another pattern.
            /// </summary>
            public static string SetMaxAbilitiesCooldown(string targetClause, bool isRandom, bool isFull) => isFull
                ? $"sets {Skills(isRandom)} of {targetClause} to their max cooldown." : $"increases {Skills(isRandom)} cooldown of {targetClause} by 1 turn.";
            /// <summary>
            /// The opposite of SetMaxAbilitiesCooldown, again with one turn as the fixed partial
            /// step.
            /// </summary>
            public static string ResetAbilitiesCooldown(string targetClause, bool isRandom, bool isFull)
                => $"{(isFull ? "resets" : "reduces one turn of")} {Skills(isRandom)} cooldown of {targetClause}.";

            /// <summary>
            /// The switch binds more tightly than the plus, so it chooses only the ending and
            /// "retaliates using" precedes every case. Values other than melee and ranged read as
            /// any skill.
            /// </summary>
            public static string Retaliate(CharacterAbilityRangeType acceptedRangeType) => "retaliates using " + acceptedRangeType switch
            {
                CharacterAbilityRangeType.Melee => "a melee skill ",
                CharacterAbilityRangeType.Ranged => "a ranged skill (even if this actor has adjacent enemies)",
                _ => "any skill ",
            };

            /// <summary>
            /// `isSingleTarget` affects nothing but the verb form, so it has to match the number of
            /// characters in `targetClause`.
            /// </summary>
            public static string GainTurn(string targetClause, bool isSingleTarget, bool gainActionOnly)
                => $"{targetClause} {(isSingleTarget ? "gains" : "gain")} an extra {(gainActionOnly ? "action" : "turn")}.";
            /// <summary>
            /// The distance is passed twice, once as the number shown and once to choose the form
            /// of "tile".
            /// </summary>
            public static string Push(string targetClause, int distance) => $"pushes {targetClause} {distance} {"tile".FormatWithPluralS(distance)} away from this actor.";
            public static string Pull(string targetClause, bool shouldIgnoreObstacles)
                => $"pulls {targetClause} to this actor{(shouldIgnoreObstacles ? " even through obstacles" : "")}.";
            public static string MoveToNearest(string targetClause) => $"moves to {targetClause}.";
            public static string SwitchLocations() => "switches locations with the target.";

            /// <summary>
            /// The limit goes on a line of its own and is left out when `maxMinions` is zero or
            /// less.
            /// </summary>
            public static string Spawn(string locationClause, string characterTag, int maxMinions)
                => $"spawns {characterTag} {locationClause}.{(maxMinions > 0 ? $"\nLimited to {maxMinions} live {"Minion".FormatWithPluralS(maxMinions)}." : "")}";
            public static string SpawnCopy(string targetClause) => $"creates a copy of {targetClause} in an empty tile adjacent to the target.";
            public static string SpawnWithDefaultAbility() => "spawns using the first spawn ability.";

            /// <summary>
            /// The percent sign is part of the pattern, so the value behind `hpRatioTag` must be a
            /// bare number such as 30. The upgrade clause again needs its own leading space.
            /// </summary>
            public static string ReviveLastDeadAlly(string hpRatioTag, string upgradeClauseTag)
                => $"revives the last dead ally with {hpRatioTag}% HP{upgradeClauseTag}, in an adjacent empty space.";
            public static string ReviveAllDeadAlliesInWave(string hpRatioTag, string upgradeClauseTag)
                => $"revives all the allies who died in this round with {hpRatioTag}% HP{upgradeClauseTag}, in an adjacent empty space.";
            public static string ReviveSelf(string hpRatioTag, string upgradeClauseTag) => $"revives this hero with {hpRatioTag}% of HP{upgradeClauseTag}.";
            public static string ResurrectDeadEnemyAsAlly(string hpRatioTag, string upgradeClauseTag)
                => $"resurrects the last dead enemy as an ally with {hpRatioTag}% HP{upgradeClauseTag}, in its original position or adjacent to it.";

            public static string AddSelfPermanentCharacterModifiers(string modifiers) => $"adds {modifiers} to this actor.";
            public static string AddTargetPermanentCharacterModifiers(string modifiers) => $"adds {modifiers} to the target.";

            /// <summary>
            /// Only the last case uses `durationTag`. The named lifespans end by a condition, so
            /// callers may pass any tag for them; a lifespan without a case here is described as a
            /// duration.
            /// </summary>
            public static string Lifespan(StatusLifespan lifespan, string durationTag) => lifespan switch
            {
                StatusLifespan.WhileAdjacentToSource => "while adjacent to this actor",
                StatusLifespan.WhileSourceAlive => "while this actor is alive",
                StatusLifespan.WhileOnSourceTile => "while standing on this tile",
                StatusLifespan.Infinite => "for entire battle",
                StatusLifespan.WhileTargetHealthBelow50Pct => "while has less than 50% HP",
                StatusLifespan.DuringCurrentAction => "during the current action",
                _ => $"for {durationTag}",
            };

            /// <summary>
            /// The switch is evaluated before the plus, so the tag precedes each ending. The
            /// percent sign is added here and must not be in the tag's value. Base values other
            /// than the first three refer to the total damage inflicted.
            /// </summary>
            static string HpClause(string hpRatioTag, AbilityBaseHealthValue baseHealthValue) => hpRatioTag + baseHealthValue switch
            {
                AbilityBaseHealthValue.SelfMaxHealth => "% of this actor's max HP",
                AbilityBaseHealthValue.TargetMaxHealth => "% of target's max HP",
                AbilityBaseHealthValue.DamageInflictedPerTarget => "% of damage inflicted per target",
                _ => "% of damage inflicted",
            };

            static string Buffs(bool isRandom) => isRandom ? "a random buff" : "all buffs";
            static string Skills(bool isRandom) => isRandom ? "a random skill" : "all skills";
            /// <summary>
            /// A chance of 100 or more is certain and isn't mentioned: 30 gives "has 30% chance to
            /// remove", 100 gives "removes".
            /// </summary>
            static string Removes(int chance) => chance < 100 ? $"has {chance}% chance to remove" : "removes";
            /// <summary>
            /// Lower case, because the name stands in the middle of a sentence.
            /// </summary>
            static string Lower(StatusEffectType type) => type.Translate().ToLower(culture);
        }

        /// The values inside those phrases.
        public static class ActionValues
        {
            /// <summary>
            /// Two separate keys are used, so translators can place the icon freely. If there is no
            /// shield sprite, the icon placeholder is filled with an empty string.
            /// </summary>
            public static string ShieldsValue(int shields, bool showInlineSprites) => showInlineSprites
                ? "Abilities.ShieldsValueWithIcon".Translate(("shieldsCount", shields), ("shieldIcon", InfoTooltips.ShieldSprite ?? ""))
                : "Abilities.ShieldsValue".Translate(("shieldsCount", shields));

            public static string ChanceToSet(int chance) => "Abilities.ChanceToSet".Translate(("chance", chance));
            public static string ChanceToSteal(int chance) => "Abilities.ChanceToSteal".Translate(("chance", chance));
            /// <summary>
            /// `turns` only selects the key by its sign, with zero counted as an increase. The
            /// number of turns isn't in this text; ChangeSpecificStatusDuration and
            /// ChangeStatusDuration take it as a separate tag.
            /// </summary>
            public static string ChanceToIncrease(int chance, int turns) => (turns < 0 ? "Abilities.ChanceToDecrease" : "Abilities.ChanceToIncrease").Translate(("chance", chance));
            public static string TurnsDuration(int duration) => "Abilities.TurnsDuration".Translate(("turnDuration", duration));
            /// <summary>
            /// Turns a fraction into whole percent without sign or percent sign: -0.25 gives "25".
            /// MathF.Round takes halves to the even neighbour, so 0.125 gives 12 and 0.375 gives
            /// 38.
            /// </summary>
            public static string HealthPercentValue(float healthMultiplier) => $"{MathF.Round(MathF.Abs(healthMultiplier * 100))}";

            /// <summary>
            /// No upgrade gives an empty string, so the clause vanishes from the sentence without
            /// leaving a gap. Otherwise the value is a fraction like the base multiplier, and 0.05
            /// is shown as 5.
            /// </summary>
            public static string ChangeHealthUpgradeValue(float upgradeValue, bool isHeal) => upgradeValue.IsZero() ? ""
                : (isHeal ? "Abilities.ChangeHealthHealUpgradeClause" : "Abilities.ChangeHealthReduceUpgradeClause").Translate(("value", HealthPercentValue(upgradeValue)));
            /// <summary>
            /// Unlike ChangeHealthUpgradeValue, this takes a value that is already in percent: 10
            /// is shown as 10, not as 1000.
            /// </summary>
            public static string ReviveMaxHealthUpgradeValue(float upgradeValue)
                => upgradeValue.IsZero() ? "" : "Abilities.ReviveMaxHealthUpgradeClause".Translate(("value", (int)MathF.Round(upgradeValue)));

            /// "2x Wolf (rank 3, level 20)". In a battle the name leads nowhere.
            public static string CharacterValue(int amount, IReadOnlyList<CharacterBaseData> characters, int actualLevel, int rank, int ascensionLevel, int displayLevel, bool isInBattle)
            {
                // The order matters: a list with one character gives its name even if it is a
                // minion. Longer lists are described as a random choice, and their first character
                // alone decides between minion and hero and supplies the rarity, so the list
                // should be uniform. The link carries id, rank, actual level and ascension level
                // in this order, while the visible text shows the display level.
                var head = characters switch
                {
                    [] => "",
                    [var one] => $"{amount}x {(isInBattle ? one.LocalizedName : TooltipLink.To("characterById", $"{one.id}-{rank}-{actualLevel}-{ascensionLevel}", one.LocalizedName))}",
                    [{ type: CharacterTypes.CharacterTypeMinion }, ..] => "Abilities.RandomMinion".Translate(("amount", amount)),
                    [var first, ..] => "Abilities.RandomHero".Translate(("amount", amount), ("rarity", first.charValue.Translate())),
                };
                // Brings its own leading space and trailing comma, so that it can be left out
                // entirely below ascension level 1.
                var ascension = ascensionLevel < 1 ? "" : $" {"Abilities.CharacterAscensionLevel".Translate(("ascensionLevel", ascensionLevel))},";
                var level = "Abilities.CharacterDisplayLevel".Translate(("displayLevel", displayLevel));
                // With rank 3, display level 20 and no ascension, the brackets hold the rank, a
                // comma and the level. With ascension, its text and a second comma come between
                // the two.
                return $"{head} ({"Abilities.CharacterAtRank".Translate(("rank", rank))},{ascension} {level})";
            }
        }
    }
}
