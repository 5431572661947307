/*
 * Builds and fills a panel for what an upgrade unlocked, with an ability panel and a set of aura
 * items in one row. Build creates the slots once, and Show fills them from a result and switches
 * off what that result doesn't need, so the same view can show several results in turn.
 */
using Engine;
using Engine.Building;
using Game.Battles.Hud.Abilities;
using Game.Characters;
using Game.Dragons;
using Game.Heroes.Upgrades;
using Game.Kit;

namespace Game.Altars;

/// The abilities, traits and auras that were unlocked by an upgrade.
public sealed class UnlockedAbilitiesView : Component
{
    public required AbilitySelectionPanel unlockedAbilities { get; init; }
    public required AuraDisplayItemView[] unlockedAuraItems { get; init; }

    public static UnlockedAbilitiesView Build(ISceneElement column, int auras)
    {
        var panel = column.DarkPanel().Center(UpgradeComparisonRow.Width, 180).Pops();
        panel.Text("Altars.Unlocked", TextStyles.Bright(26)).AutoSize(18).Top(500, 38, y: 6);
        var container = panel.Child("Room").Bottom(510, 120, y: 14);
        var row = container.Row(spacing: 10).Fill();
        return panel.Object.Add(new UnlockedAbilitiesView
        {
            unlockedAbilities = row.AbilityPanel(slots: 5, size: 96),
            unlockedAuraItems = [.. Enumerable.Range(0, auras).Select(_ => AuraDisplayItemView.Build(row))],
        });
    }

    public void Show(SacrificeCompletePopupViewModel result)
    {
        var owner = result.CharacterAfter;
        var abilities = result.UnlockedAbilityLikes.ToArray();
        var auras = result.UnlockedAuras.ToArray();
        // With nothing unlocked, the whole panel is hidden and its contents are left as they were.
        if (!Object.SetActiveState(abilities.Length + auras.Length > 0)) return;
        if (unlockedAbilities.Object.SetActiveState(abilities.Length > 0))
            unlockedAbilities.Init(owner, selectedAbility: null, AbilitySelectionPanel.PanelType.ViewOnly, forceReInit: true,
                specificAbilities: abilities, shouldDisplayCounterOverlays: false);
        // Items without an aura are hidden. With three items and one aura, only item 0 is filled.
        // The number given to Build is the most that can be shown.
        foreach (var (i, item) in unlockedAuraItems.Index())
            if (item.Object.SetActiveState(i < auras.Length))
                item.Init(owner, auras[i], shouldShowApplicableFooter: false, owner.AuraModifier, shouldShowMaxValue: true);
    }
}
