/*
 * Draws one dragon as a tall card, whether the player owns it or not. Create builds the card with
 * all its labels, bars and badges, Init binds it to a dragon and can run again for another one,
 * and Refresh derives what depends on the player's progress. Refresh also runs when the inventory
 * changes or the dragon levels up. Its result rests on the owned copy, that copy's rank, and
 * whether the dragon can hatch or rank up.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Dragons;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players;
using Game.Rewards;
using Game.Widgets.Badges;
using Game.Widgets.Sliders;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.Characters;

namespace Game.Heroes.Lists;

/// A dragon in the list of all dragons. Those that haven't hatched are silhouettes with the number of their shards.
public sealed class AllHeroesDragonArmyCell : AllHeroesCellBase, IAllHeroesCell<AllHeroesDragonArmyCell>
{
    /// <summary>
    /// Height divided by width: a card 200 wide is 360 high.
    /// </summary>
    public const float Shape = 1.8f;

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IDragonsNotificationHelper notifications = null!;
    /// <summary>
    /// Null until the first Init, which is why Refresh checks it.
    /// </summary>
    ICharacter? dragon;

    public required SpriteGraphic dragonImage { get; init; }
    public required Label nameText { get; init; }
    public required Label level { get; init; }
    public required CharacterClassAndTypeIcon classIcon { get; init; }
    public required CharacterStars stars { get; init; }
    public required CharacterShardSliderView shardSlider { get; init; }
    public required SceneObject maxRankLabel { get; init; }
    public required SceneObject lockOverlay { get; init; }
    public required ActionButton hatchButton { get; init; }
    public required PanelNotificationController notificationController { get; init; }

    public override ICharacter? Character => dragon;

    public static AllHeroesDragonArmyCell Create(ISceneElement parent, float width)
    {
        var card = parent.Child("Dragon").Add(new SpriteGraphic()).Center(width, width * Shape);
        var cell = card.Object.Add(new AllHeroesDragonArmyCell
        {
            dragonImage = card,
            nameText = card.Text("", TextStyles.Number(22)).AutoSize(12).Bottom(width - 24, 30, y: 63),
            level = card.Text("", TextStyles.Bright(26)).Aligned(Align.End, Align.Start).Fill(inset: 10),
            classIcon = card.ClassIcon(42).TopLeft(x: -4, y: -4),
            stars = card.RankStars(size: 24).Bottom(width, 24, y: 39),
            shardSlider = card.ShardBar(width - 12).Bottom(y: 8),
            maxRankLabel = card.Tag("General.Max", Palette.Yellow).Bottom(y: 8).Object,
            lockOverlay = card.Icon("lock", 36).TopRight(x: -8, y: 8).Object,
            hatchButton = card.ActionButton("AllHeroes.Hatch", Palette.Yellow, textSize: 24).Bottom(width - 20, 48, y: 40),
            notificationController = card.Badges(),
        });
        // Both lead to the inherited CellPressed, so the hatch button does the same as a click on
        // the card.
        foreach (var button in new Button[] { card.Clickable(), cell.hatchButton }) button.Clicked += cell.CellPressed;
        return cell;
    }

    public void Init(ICharacter character)
    {
        var player = players.LocalPlayer!;
        // Both lambdas capture the same player and character, so the handlers are removed from the
        // very objects to which they were added, even if the cell shows another dragon by then.
        ListenUntilNext(
            () => { player.onPlayerInventoryChanged += Refresh; character.onLevelUp += OnLevelUp; },
            () => { player.onPlayerInventoryChanged -= Refresh; character.onLevelUp -= OnLevelUp; });
        // Has to compare before the field is overwritten. For the same dragon the picture stays
        // until Refresh shows it again.
        if (character != dragon) dragonImage.Clear();
        dragon = character;
        nameText.Text = character.DisplayName;
        classIcon.UpdateIcon(character);
        Refresh();
    }

    void OnLevelUp(ExperienceHolder holder) => Refresh();

    void Refresh()
    {
        if (dragon is null) return;
        var id = dragon.BaseId;
        // Null if the player has no dragon with this base id. Level, stars and rank come from this
        // copy, not from the character given to Init.
        var owned = players.LocalPlayer!.CharactersLookupService.CharactersByBaseId.Get(id);
        var canHatch = notifications.CanPurchaseDragon(id);
        dragonImage.Show(new DragonPicture(dragon.CharClass, dragon.Rarity, IsAway: owned is null));
        level.Text = owned is null ? "" : $"{owned.DisplayLevel}";
        stars.Init(owned);
        maxRankLabel.SetActive(owned?.Rank == MAX_RANK);
        // Without an owned dragon the rank is null, which differs from MAX_RANK, so the shards are
        // shown for unhatched dragons too.
        if (shardSlider.Object.SetActiveState(owned?.Rank != MAX_RANK)) shardSlider.DisplayForCharacterId(id);
        hatchButton.Object.SetActive(canHatch);
        // The hatch button reaches from 40 to 88, so the name moves above it to 92. Otherwise it
        // sits at 63, where the stars end (39 + 24).
        nameText.Bottom(y: canHatch ? 92 : 63);
        notificationController.SetExclamationNotification(canHatch || notifications.CanRankUpDragon(id));
        lockOverlay.SetActive(owned is null && !canHatch);
    }
}
