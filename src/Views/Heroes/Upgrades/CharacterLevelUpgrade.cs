/*
 * Fills a comparison row with a character's level before and after an upgrade, either a gained
 * level or a restart at level 1. UpdateDisplay chooses the numbers and whether the info button is
 * visible; the click handler added in OnCreate then explains the restart in a tooltip.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Characters;
using Game.Kit;
using Game.Players;
using Game.Screens.Tooltips;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Heroes.Upgrades;

public sealed class CharacterLevelUpgrade : UpgradeComparisonRow
{
    const int INFO_TOOLTIP_WIDTH = 500;

    [Inject] readonly IInfoTooltipManager tooltips = null!;

    readonly Button levelInfoButton;

    public CharacterLevelUpgrade(ISceneElement parent) : base(parent) => levelInfoButton = this.IconButton("info", Palette.Blue, iconSize: 26)
        .Right(42, 46, x: -7, y: 1);

    /// What an upgrade has changed: the hero's level, or his rank and thereby his maximum level. With a new rank, the level restarts at 1, which is explained
    /// by a button.
    public enum LevelUpgradeType { Level, MaxLevel }

    public void UpdateDisplay(LevelUpgradeType upgradeType, ICharacter baseCharacter, ICharacter upgradedCharacter)
    {
        var beginsAgain = levelInfoButton.Object.SetActiveState(upgradeType == LevelUpgradeType.MaxLevel);
        // With MaxLevel and a maximum of 30, the row shows 30 and 1, and the upgraded character
        // isn't read. With Level, it shows both display levels, such as 12 and 13.
        var (before, after) = beginsAgain ? (baseCharacter.DisplayMaxLevel, 1) : (baseCharacter.DisplayLevel, upgradedCharacter.DisplayLevel);
        // A restart uses the colour for worse values. The new value stays hidden until
        // AnimateStats or SkipAnimationToEnd is called.
        Show("General.Level".Translate(), $"{before}", $"{after}", isBetter: !beginsAgain);
    }

    protected override void OnCreate() => levelInfoButton.Clicked += () => tooltips.ShowTooltipUsingPayload(new(levelInfoButton.Object, new()
    {
        Title = "Altars.LevelUpgrade.Title".Translate(),
        Description = "Altars.LevelUpgrade.Message".Translate(),
        WidthOverride = INFO_TOOLTIP_WIDTH,
    }));
}
