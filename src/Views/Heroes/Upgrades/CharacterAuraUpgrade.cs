/*
 * Fills a comparison row with the value of one aura for two states of a character. UpdateDisplay
 * finds the stat that the aura changes, takes icon and title from it and passes both values to the
 * base class.
 */
using Engine;
using Game.Battles.Auras;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Logging;

namespace Game.Heroes.Upgrades;

/// Compares the bonus of a character's aura before and after an upgrade. Shown without animation.
public sealed class CharacterAuraUpgrade(ISceneElement parent) : UpgradeComparisonRow(parent)
{
    public void UpdateDisplay(ICharacter baseCharacter, ICharacter upgradedCharacter, CharacterAura aura)
    {
        // Without a matching stat, the row keeps what it showed before.
        if (aura.Modifier.ModifierType.ToStatType() is not { } stat)
        {
            VududuzLogger.LogError($"Stat type is null for {aura.Modifier.ModifierType}");
            return;
        }
        Sign.ShowIcon(CharacterStatsConfig.GetStatSprite(stat)!);
        Show(AurasTooltipProvider.GetTitle(stat), ValueOf(baseCharacter), ValueOf(upgradedCharacter), isBetter: true);
        // Show hides the new value, so this has to come after it.
        SkipAnimationToEnd();

        string ValueOf(ICharacter dragon)
            => GameConsts.AbilityDesc.Modifiers.GetValueTextForModifier(aura.Modifier, null, dragon.AuraModifier, decimalPlaces: 2);
    }
}
