/*
 * Builds one pillar and links its stones to the upgrade popup. OnCreate makes a view for each
 * configured stone, and its position in itemViews is the item id used by the manager, the popup
 * and the signal. Refresh brings the stones up to date with levels and medals. A click goes
 * through Choose to the popup, and a finished upgrade comes back as PillarUpgradedSignal, which
 * Celebrate answers with light and sound.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players;
using Game.Screens.Controllers;
using Game.StaticData.Icons;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Pillars;

/// The pillar of power for a hero class. Each of its stones increases one stat of all heroes of the class.
public sealed class PowerPillarView : Component
{
    const float IconSize = 70, Head = 62, Gap = 8, LightHeight = 260, RiseSeconds = .8f;

    [Inject] readonly PillarsOfPowerConfigObject configuration = null!;
    [Inject] readonly PillarsOfPowerManager manager = null!;
    [Inject] readonly IUIController<PillarUpgradePopupPayload> upgrade = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    /// <summary>
    /// Filled once in OnCreate in the order of the configured stones and indexed by item id, so the
    /// order must not change.
    /// </summary>
    readonly List<PowerPillarItemView> itemViews = [];

    public required CharacterClasses characterClass { get; init; }
    public required SpriteGraphic shaft { get; init; }
    public required SceneObject itemsParent { get; init; }
    public required TemplateInstantiator<PowerPillarItemView> itemViewTemplate { get; init; }

    /// The light that rises in a Pillar of Power when one of its stones is upgraded to bronze, silver or gold.
    public required Animator light { get; init; }

    public static PowerPillarView Build(SceneObject place, CharacterClasses characterClass)
    {
        var shaft = place.Child("Shaft").Add(new SpriteGraphic()).Fill(sides: 4, ends: 0);
        shaft.Paint(new IconPicture(CharacterClassAndTypeIcons.GetRegularClassIcon(characterClass))).Top(IconSize, IconSize, y: -14);
        // The glow waits its full height below the lower edge of the viewport, out of sight. The
        // clip Rise moves it from -260 up to 900 in 0.8 seconds, and Rest then puts it back for
        // the next time.
        var glow = shaft.Viewport().Fill(sides: 10, ends: 20).Paint(new Glow(0xFFF3C0, .9f)).Bottom(190, LightHeight, y: -LightHeight);
        return place.Add(new PowerPillarView
        {
            characterClass = characterClass,
            shaft = shaft,
            itemsParent = shaft.Child("Stones").Fill(),
            itemViewTemplate = new(PowerPillarItemView.Build),
            light = glow.Object.Add(new Animator { IsUnscaled = true })
                .State("Rest", new Clip(.01f).Track(y => glow.Object.Position = new(0, y), (0, -LightHeight)))
                .State("Rise", new Clip(RiseSeconds).Track(y => glow.Object.Position = new Vector2(0, y), (0, -LightHeight), (RiseSeconds, 900)), then: "Rest"),
        });
    }

    protected override void OnCreate()
    {
        shaft.Show(new PillarColumnPicture(Palette.Class(characterClass)));
        // The loop variable is new in each round, so each click handler keeps the index of its own
        // stone.
        foreach (var index in Enumerable.Range(0, configuration.GetStones(characterClass).Count))
        {
            // Stones are stacked from the top at steps of 108 + 8 = 116: the first at 62, the
            // second at 178, the third at 294.
            var stone = itemViewTemplate.Create(itemsParent).Top(y: Head + index * (PowerPillarItemView.Height + Gap));
            stone.button.Object.Name = $"{characterClass}{index + 1}";
            stone.button.Clicked += () => Choose(stone, index);
            itemViews.Add(stone);
        }
    }

    /// <summary>
    /// Levels and medals may have changed while the pillar was off, so it is refreshed after the
    /// listeners are set.
    /// </summary>
    protected override void OnEnable()
    {
        var player = players.LocalPlayer!;
        ListenWhileOn<PillarUpgradedSignal>(Celebrate);
        ListenWhileOn(() => player.onPlayerInventoryChanged += Refresh, () => player.onPlayerInventoryChanged -= Refresh);
        Refresh();
    }

    /// <summary>
    /// Inventory changes lead here because the upgrade mark depends on the medals the player owns,
    /// not just on the stone's level.
    /// </summary>
    void Refresh()
    {
        foreach (var (index, stone) in itemViews.Index())
        {
            var level = manager.GetItemLevel(characterClass, index);
            stone.Show(configuration.GetStones(characterClass)[index], level, canUpgrade: manager.CanAfford(level));
        }
    }

    /// <summary>
    /// The refresh comes before the class check, since an upgrade in another pillar spends medals
    /// and can change what is affordable here.
    /// </summary>
    void Celebrate(PillarUpgradedSignal upgraded)
    {
        Refresh();
        if (upgraded.characterClass != characterClass) return;
        var level = manager.GetItemLevel(characterClass, upgraded.itemId);
        itemViews[upgraded.itemId].Flash();
        // By now the manager returns the new level, so the one below it is the level before the
        // upgrade. The light rises just when the metal changes: a step between two levels with the
        // same image type gives the flash alone.
        if (configuration.Levels[level].backgroundImageType != configuration.Levels[level - 1].backgroundImageType) light.Play("Rise");
    }

    /// <summary>
    /// Reads the level at the click, so a stone that has reached the highest level in the meantime
    /// shows the label and doesn't open a popup with nothing to offer.
    /// </summary>
    void Choose(PowerPillarItemView stone, int index)
    {
        if (manager.GetItemLevel(characterClass, index) < configuration.MaxLevel) upgrade.Show(new(characterClass, index)).Forget();
        else stone.ShowMaxLevelPopup();
    }
}
