/*
 * Fills a comparison row with one stat of a character before and after an upgrade, using the
 * stat's icon and short name.
 */
using Engine;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Formatting;

namespace Game.Heroes.Upgrades;

public sealed class CharacterStatUpgrade(ISceneElement parent) : UpgradeComparisonRow(parent)
{
    /// <summary>
    /// The caller decides with isStatChangePositive which colour the new value gets; the two values
    /// aren't compared here.
    /// </summary>
    public void UpdateDisplay(ICharacter baseCharacter, ICharacter upgradedCharacter, CharacterStatType statType, bool isStatChangePositive)
    {
        Sign.ShowIcon(CharacterStatsConfig.GetStatSprite(statType)!);
        Show(GameConsts.Characters.CharacterCard.StatToShortString(statType), ValueOf(baseCharacter), ValueOf(upgradedCharacter), isStatChangePositive);

        string ValueOf(ICharacter character) => character.GetStatValueByType(statType).InFull();
    }
}
