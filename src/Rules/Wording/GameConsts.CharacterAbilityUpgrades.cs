using Game.Characters.Abilities;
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
            return (upgrade.UpgradeComponentId, upgrade.InternalId) switch
            {
                (AbilityCooldown, _) => $"{"Abilities.Cooldown".Translate()} -{Values.TurnsDuration((int)value)}",
                (AtomicActionApplyStatus, 1) => $"{"Abilities.BuffDebuffDuration".Translate()} +{Values.TurnsDuration((int)value)}",
                (AtomicActionSpawn, 0) => $"{"Abilities.SummonedLevel".Translate()} +{value}",
                (AtomicActionChangeHealth or AtomicActionChangeHealthSelf, 0) => $"{"Abilities.Heal".Translate()} +{Math.Floor((decimal)value * 100)}%",
                (AtomicActionAttack, 1) => $"{"General.Damage".Translate()} +{value}%",
                (AtomicActionApplyStatus, 0) => $"{"Abilities.BuffDebuffChance".Translate()} +{value}%",
                (AtomicActionReviveLastDeadAlly or AtomicActionResurrectDeadEnemyAsAlly or AtomicActionReviveAllDeadAlliesInWave, 0)
                    => $"{"Abilities.RevivedHeroHp".Translate()} +{value}%",
                (AtomicActionChangeStatusDuration, 0) => $"{"Abilities.IncreaseBuffDebuffChance".Translate()} +{value}%",
                (AtomicActionStealBuffs, 0) => $"{"Abilities.ChanceToStealLabel".Translate()} +{value}%",
                _ => throw new ArgumentOutOfRangeException(nameof(upgrade), upgrade, null),
            };
        }
    }
}
