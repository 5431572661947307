/*
 * Turns one ability upgrade into a line of text, choosing the wording by the upgrade's component
 * id together with its internal id. A pair that has no arm throws, so a new kind of upgrade needs
 * its own arm here.
 */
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
        /// "Damage +10%".
        public static string GetUpgradeDescription(AbilityUpgradeData upgrade)
        {
            var value = upgrade.Value;
            // Heal values are fractions and are scaled here, while the other percentages arrive
            // ready: 0.15 and 15 both give 15. Casting to decimal first rounds off binary noise,
            // so 0.29 floors to 29 and not to 28.
            return (upgrade.UpgradeComponentId, upgrade.InternalId) switch
            {
                (AbilityCooldown, _) => $"{"Abilities.Cooldown".Translate()} -{Values.TurnsDuration((int)value)}",
                (AtomicActionApplyStatus, 1) => $"{"Abilities.BuffDebuffDuration".Translate()} +{Values.TurnsDuration((int)value)}",
                (AtomicActionSpawn, 0) => $"{"Abilities.SummonedLevel".Translate()} +{value}",
                (AtomicActionChangeHealth or AtomicActionChangeHealthSelf, 0) => More("Abilities.Heal", (float)Math.Floor((decimal)value * 100)),
                (AtomicActionAttack, 1) => More("General.Damage", value),
                (AtomicActionApplyStatus, 0) => More("Abilities.BuffDebuffChance", value),
                (AtomicActionReviveLastDeadAlly or AtomicActionResurrectDeadEnemyAsAlly or AtomicActionReviveAllDeadAlliesInWave, 0)
                    => More("Abilities.RevivedHeroHp", value),
                (AtomicActionChangeStatusDuration, 0) => More("Abilities.IncreaseBuffDebuffChance", value),
                (AtomicActionStealBuffs, 0) => More("Abilities.ChanceToStealLabel", value),
                _ => throw new ArgumentOutOfRangeException(nameof(upgrade), upgrade, null),
            };

            // The plus sign joins the number before InPercent, which therefore formats "+10" as
            // one string.
            static string More(string key, float percent) => $"{key.Translate()} {$"+{percent.ToString(Texts.Language.GetCulture())}".InPercent()}";
        }
    }
}
