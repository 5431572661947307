/*
 * Turns an ability upgrade into a short localized text, choosing the label by the kind of
 * component and its internal number. Durations and levels are shown as plain amounts, the rest as
 * signed percentages.
 */
using Game.Battles.Actions;
using Game.Characters.Abilities;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Characters.Abilities.UpgradeComponentId;
using Values = Game.Wording.GameConsts.AbilityDesc.ActionValues;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class CharacterAbilityUpgrades
    {
        /// The effect of an upgrade, such as "Damage +10%". The ability is needed to tell healing from damage.
        public static string GetUpgradeDescription(AbilityUpgradeData upgrade, CharacterAbilityBaseData? ability = null)
        {
            var value = upgrade.Value;
            // The same component can mean different things by InternalId: for a status, 1 is the
            // duration and 0 the chance. The arm with Hurts must stay above the general one for
            // health, or damage would be labelled as healing. Health values are fractions, the
            // other percentages are shown as they are. The decimal cast rounds away binary error,
            // so 0.29 gives 29 where flooring the exact float would give 28. An unlisted pair
            // throws.
            return (upgrade.UpgradeComponentId, upgrade.InternalId) switch
            {
                (AbilityCooldown, _) => $"{"Abilities.Cooldown".Translate()} -{Values.TurnsDuration((int)value)}",
                (AtomicActionApplyStatus, 1) => $"{"Abilities.BuffDebuffDuration".Translate()} +{Values.TurnsDuration((int)value)}",
                (AtomicActionSpawn, 0) => $"{"Abilities.SummonedLevel".Translate()} +{value}",
                (AtomicActionChangeHealth, 0) when Hurts(ability) => More("Abilities.HealthLost", (float)Math.Floor((decimal)value * 100)),
                (AtomicActionChangeHealth or AtomicActionChangeHealthSelf, 0) => More("Abilities.Heal", (float)Math.Floor((decimal)value * 100)),
                (AtomicActionAttack, 1) => More("General.Damage", value),
                (AtomicActionApplyStatus, 0) => More("Abilities.BuffDebuffChance", value),
                (AtomicActionReviveLastDeadAlly or AtomicActionResurrectDeadEnemyAsAlly or AtomicActionReviveAllDeadAlliesInWave, 0)
                    => More("Abilities.RevivedHeroHp", value),
                (AtomicActionChangeStatusDuration, 0) => More("Abilities.IncreaseBuffDebuffChance", value),
                (AtomicActionStealBuffs, 0) => More("Abilities.ChanceToStealLabel", value),
                _ => throw new ArgumentOutOfRangeException(nameof(upgrade), upgrade, null),
            };

            // A negative number brings its own minus sign, so only the plus is added here.
            static string More(string key, float percent)
                => $"{key.Translate()} {$"{(percent < 0 ? "" : "+")}{percent.ToString(Texts.Language.GetCulture())}".InPercent()}";
        }

        /// <summary>
        /// Only the first health action in the order of the steps decides. Without an ability or
        /// such an action, the answer is false and the text speaks of healing.
        /// </summary>
        static bool Hurts(CharacterAbilityBaseData? ability)
            => ability?.Steps.SelectMany(step => step.Actions).OfType<BattleAtomicActionChangeHealth>().FirstOrDefault() is { IsDamaging: true };
    }
}
