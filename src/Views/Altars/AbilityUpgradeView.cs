/*
 * Presents the ability that a sacrifice has upgraded, in two stages. Show fills the card with the
 * old level and keeps the new one hidden; AnimateSkillNumberChange later reveals the new level and
 * updates the ability's own icon. Build creates the card with empty texts, so it says nothing
 * until Show has run.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Battles.Hud.Abilities;
using Game.Characters;
using Game.Heroes.Upgrades;
using Game.Kit;

namespace Game.Altars;

/// Shows an upgraded ability: its level before and after, and the benefit.
public sealed class AbilityUpgradeView : Component
{
    public required AbilitySelectionPanel ability { get; init; }
    public required Label titleText { get; init; }
    public required Label prevLevelText { get; init; }
    public required Label newLevelText { get; init; }
    public required Label benefitText { get; init; }

    public static AbilityUpgradeView Build(ISceneElement column)
    {
        var card = column.Card(isBetter: true).Center(UpgradeComparisonRow.Width, 390);
        card.Icon("arrow", 34).Top(y: 246).Mirrored();
        return card.Object.Add(new AbilityUpgradeView
        {
            ability = card.Child("Room").Top(150, 150, y: 24).AbilityPanel(slots: 1, size: 140).Center(),
            titleText = card.Text("", TextStyles.Strong(34)).AutoSize(20).Top(490, 48, y: 182),
            prevLevelText = card.Text("", TextStyles.Quiet(42)).Top(90, 60, x: -70, y: 232),
            newLevelText = card.Text("", TextStyles.Strong(48) with { Color = Palette.Better }).Top(90, 64, x: 70, y: 230).Pops(),
            benefitText = card.Text("", TextStyles.Body(28)).Rich().Wrapped().AutoSize(18).Top(490, 76, y: 296),
        });
    }

    /// Shows the upgrade of an ability. If none was upgraded, hides the panel and returns false.
    public bool Show(SacrificeCompletePopupViewModel result)
    {
        // The first condition shows or hides the card; the second only gives the ability a name
        // that cannot be null.
        if (!Object.SetActiveState(result.UpgradedAbility is not null) || result.UpgradedAbility is not { } upgradedAbility) return false;
        ability.Init(result.CharacterAfter, selectedAbility: null, AbilitySelectionPanel.PanelType.ViewOnly, forceReInit: true,
            specificAbilities: [upgradedAbility], shouldDisplayLevels: true, shouldDisplayCounterOverlays: false);
        // The panel was set up with the character after the upgrade, so its item has to be put
        // back to the old level until the animation.
        ability.abilityItems[0].SetLevelForAnimation(isBeforeAnimation: true);
        (titleText.Text, benefitText.Text) = (upgradedAbility.LocalizedDisplayName, result.AbilityUpgradeBenefitText!);
        // Levels are stored from 0 but shown from 1: a stored 2 appears as "3".
        prevLevelText.Text = $"{result.CharacterBefore.GetAbilityLevel(upgradedAbility) + 1}";
        newLevelText.Hidden().Text = $"{result.CharacterAfter.GetAbilityLevel(upgradedAbility) + 1}";
        return true;
    }

    /// <summary>
    /// Call this only after Show has returned true, since the panel gets its item there and the new
    /// level its text.
    /// </summary>
    public void AnimateSkillNumberChange()
    {
        ability.abilityItems[0].SetLevelForAnimation(isBeforeAnimation: false);
        newLevelText.Object.SetActive(true);
    }
}
