/*
 * Fills a card with one artifact's picture, rarity, stats and action buttons. Init stores the
 * artifact, redraws the card and hides what the display mode or the player's level rules out; it
 * can be called again to show another artifact. The click handlers are attached in OnCreate and
 * read the stored artifact at the moment of the click, so Init has to come before any click.
 * Upgrading, removing, selling and enchanting are left to whoever listens to the events, while
 * tooltips and the message for locked glyphs are handled here.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Campaign;
using Game.Characters;
using Game.Kit;
using Game.Players;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Widgets.FloatingLabels;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Artifacts.Pieces;

/// Shows an artifact with all its values and the available actions.
public sealed class ArtifactDetailsDisplayView : Component
{
    public const float Width = 318, Height = 350;

    /// Glyphs, which improve the stats of artifacts, are unlocked at a certain player level. Their button is already shown this many levels before.
    const int ENCHANT_PREVIEW_LEVELS = 10;
    /// <summary>
    /// One row for the main stat and four for sub-stats: row 0 is the main stat, rows 1 to 4 show
    /// the sub-stats 0 to 3.
    /// </summary>
    const int Rows = 5;

    [Inject] readonly IArtifactDataProvider sets = null!;
    [Inject] readonly IPlayerGlyphsManager glyphs = null!;
    [Inject] readonly IUnlockConditionsManager unlocks = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly PossibleArtifactStatTooltips stats = null!;
    /// <summary>
    /// Null until the first Init. The click handlers rely on it being set.
    /// </summary>
    ArtifactInstanceData? artifact;

    /// <summary>
    /// Remove and Sell share one button and one event, which doesn't carry the mode, so a listener
    /// has to know which of them it asked for. ReadOnly hides the whole row of actions.
    /// </summary>
    public enum DisplayMode { Remove, Sell, ReadOnly }

    public event Action<ArtifactInstanceData>? OnArtifactUpgradeClicked;
    public event Action<ArtifactInstanceData>? OnArtifactRemoveOrSellClicked;
    public event Action<ArtifactInstanceData>? OnArtifactEnchantClicked;

    public required SpriteGraphic card { get; init; }
    public required ArtifactDisplayWithBottomTextView artifactDisplayWithBottomTextView { get; init; }
    public required SimpleBadgeView rarityLabel { get; init; }

    /// The rows for the stats of the artifact. The main stat comes first.
    public required ModifierDisplayItemView[] statDisplayItemViews { get; init; }
    public required Button primaryStatInfoButton { get; init; }
    public required Button subStatInfoButton { get; init; }
    public required SceneObject actionObjects { get; init; }
    public required ActionButton upgradeButton { get; init; }
    public required ActionButton removeOrSellButton { get; init; }
    public required ActionButton enchantButton { get; init; }
    public required PanelNotificationController enchantBadge { get; init; }

    public static ArtifactDetailsDisplayView Build(ISceneElement parent)
    {
        var card = parent.Card().Center(Width, Height);
        var piece = ArtifactDisplayWithBottomTextView.Build(card, size: 92, textWidth: 160).TopLeft(x: 14, y: 14);
        piece.artifactNameText.Object.Parent!.Move(y: -14);
        var rarity = card.Tag("", Palette.Slate).TopLeft(x: 114, y: 6);
        var rows = card.Column(spacing: 1).Top(Width - 20, 0, y: 110);
        ModifierDisplayItemView[] stats = [.. Enumerable.Range(0, Rows).Select(_ => ModifierDisplayItemView.Build(rows, Width - 20))];
        var actions = card.Row(spacing: 7).Bottom(Width - 20, 58, y: 11);
        var enchant = actions.IconButton("glyph", Palette.Purple, iconSize: 34).Center(58, 56).Named("Glyphs.ButtonEnchant");
        enchant.Object.Name = "Enchant";
        var upgrade = actions.ActionButton("", Palette.Green, textSize: 22).Center(0, 56).Grows();
        var off = actions.ActionButton("", Palette.Slate, textSize: 22).Center(0, 56).Grows(.8f);
        off.Object.Name = "RemoveOrSell";
        return card.Object.Add(new ArtifactDetailsDisplayView
        {
            card = card,
            artifactDisplayWithBottomTextView = piece,
            rarityLabel = rarity,
            statDisplayItemViews = stats,
            primaryStatInfoButton = card.InfoButton("PrimaryStatInfoButton").TopRight(x: -2, y: 6),
            subStatInfoButton = card.InfoButton("SubStatInfoButton").TopRight(x: -2, y: 56),
            actionObjects = actions.Object,
            upgradeButton = upgrade,
            removeOrSellButton = off,
            enchantButton = enchant,
            enchantBadge = enchant.Badges(),
        });
    }

    public void Init(ArtifactInstanceData shown, DisplayMode mode, ICharacter? wearer = null)
    {
        artifact = shown;
        card.ShowAsCard(isBetter: mode == DisplayMode.Sell);
        artifactDisplayWithBottomTextView.Init(shown, wearer);
        // An artifact whose set isn't found is shown as common.
        var rarity = sets.GetSetData(shown.artifactSetId)?.Rarity ?? ObjectRarity.Common;
        rarityLabel.Init(rarity.Translate(), Palette.Rarity(rarity));
        ShowStats(shown);
        // Everything below concerns the action buttons, so a read-only card is finished here.
        if (!actionObjects.SetActiveState(mode != DisplayMode.ReadOnly)) return;

        // At the maximum level the button stays and raises the same event, but its text offers
        // information instead of an upgrade.
        upgradeButton.Text = (shown.level < GameConsts.Artifacts.MAX_LEVEL ? "HeroCard.Artifacts.Upgrade" : "HeroCard.Artifacts.Info").Translate();
        removeOrSellButton.Text = (mode == DisplayMode.Remove ? "HeroCard.Artifacts.Remove" : "HeroCard.Artifacts.Sell").Translate();
        var level = players.LocalPlayer?.Level ?? 0;
        // If glyphs unlock at level 30, the button appears from level 20. Without a local player
        // the level counts as 0, which hides the button unless glyphs unlock at level 10 or
        // earlier.
        if (!enchantButton.Object.SetActiveState(level >= unlocks.GetUnlockLevel(UnlockItemType.Glyphs) - ENCHANT_PREVIEW_LEVELS)) return;
        // Changes only how the button looks. It must still take clicks while locked, because the
        // click then explains how to unlock glyphs.
        enchantButton.SetInteractableAppearance(IsEnchantUnlocked);
        var usable = glyphs.GetApplicableGlyphCount(shown);
        // An empty text stands for no applicable glyphs, so the badge never gets a 0.
        enchantBadge.SetNumberedNotification(usable < 1 ? "" : PanelNotificationController.FormatNumberedNotification(usable));
    }

    /// <summary>
    /// Asked anew each time, so a click after glyphs were unlocked works even if Init hasn't run
    /// again since.
    /// </summary>
    bool IsEnchantUnlocked => unlocks.IsUnlocked(UnlockItemType.Glyphs);

    protected override void OnCreate()
    {
        upgradeButton.Clicked += () => OnArtifactUpgradeClicked?.Invoke(artifact!);
        removeOrSellButton.Clicked += () => OnArtifactRemoveOrSellClicked?.Invoke(artifact!);
        enchantButton.Clicked += () =>
        {
            if (IsEnchantUnlocked) OnArtifactEnchantClicked?.Invoke(artifact!);
            else labels.PopQuickLabel(enchantButton, unlocks.LockedFeatureTooltipText(UnlockItemType.Glyphs, isMultiline: true) ?? "", playSound: true);
        };
        // The tooltip depends on the artifact's type and not on its actual stats, and isPrimary
        // selects between main stats and sub-stats.
        primaryStatInfoButton.Clicked += () => stats.Show(primaryStatInfoButton.Object, artifact!.artifactType, isPrimary: true);
        subStatInfoButton.Clicked += () => stats.Show(subStatInfoButton.Object, artifact!.artifactType, isPrimary: false);
    }

    void ShowStats(ArtifactInstanceData shown)
    {
        // The rows are reused for every artifact, so each pass either hides its row or sets both
        // its stat and its bonus.
        foreach (var (place, row) in statDisplayItemViews.Index())
        {
            // This is -1 for the main stat, so every use of it below is guarded by the check for
            // place 0.
            var index = place - 1;
            // Sub-stats end where SubModifierUpgradesStartIndex begins. If that is 3, rows 1 to 3
            // show the sub-stats 0 to 2, and row 4 is hidden because 3 < 3 is false.
            if (!row.Object.SetActiveState(place == 0 ? shown.primaryModifier is not null : index < shown.SubModifierUpgradesStartIndex)) continue;
            row.Init(place == 0 ? shown.primaryModifier! : shown.GetSubModifierWithUpgrades(index), isHighlighted: place == 0);
            var bonus = place == 0 ? 0 : shown.GetEnchantValue(index);
            // The main stat has a bonus of 0 and so gets null, as does a sub-stat without glyphs.
            // Null also clears what the row showed for an earlier artifact.
            row.SetGlyphEnchant(bonus > 0 ? shown.GetSubModifierKind(index).FormatGlyphDelta(bonus) : null);
        }
    }
}
