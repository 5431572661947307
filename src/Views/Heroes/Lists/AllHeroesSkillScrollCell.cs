/*
 * Shows an upgrade item in the frame of a hero cell, so that it fits among the characters in the
 * same list. Create builds the frame without a character and puts the item's picture on its face.
 * Init stores what the item is, resets the selection and draws frame and picture by rarity, while
 * SetState can change the marks later without drawing the item again.
 */
using Engine;
using Engine.Drawing;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Widgets.Pictures;
using Infrastructure.Logging;

namespace Game.Heroes.Lists;

/// An item in an altar's list of heroes or dragons, with which their abilities are improved: a scroll for heroes or a tooth for dragons. A click selects it
/// for the upgrade, like a hero who is sacrificed.
public sealed class AllHeroesSkillScrollCell : AllHeroesCellBase, IAllHeroesCell<AllHeroesSkillScrollCell>
{
    public required HeroCell Cell { get; init; }
    public required SpriteGraphic itemImage { get; init; }

    public override AllHeroesCellType CellType => AllHeroesCellType.SkillScroll;
    /// <summary>
    /// The number given to Init, stored unchanged.
    /// </summary>
    public int Index { get; private set; }
    public ObjectRarity Rarity { get; private set; }
    public bool IsDragon { get; private set; }

    public static AllHeroesSkillScrollCell Create(ISceneElement parent, float width)
    {
        var frame = parent.HeroCell(character: null, width);
        var cell = frame.Object.Add(new AllHeroesSkillScrollCell { Cell = frame, itemImage = frame.Face.Icon("scroll", width * .72f) });
        // A click on the frame's own button counts as a press of this cell.
        frame.Button.Clicked += cell.CellPressed;
        return cell;
    }

    public void Init(bool isDragon, ObjectRarity rarity, int index)
    {
        (IsDragon, Rarity, Index) = (isDragon, rarity, index);
        // A cell that is filled again must not keep the mark of the item it showed before.
        SetState(AllHeroesCell.CellState.Default);
        Cell.Background.Show(new HeroCellFrame(Palette.Rarity(rarity), HasFoot: false, Gems: rarity));
        // This reward isn't given to anyone. It is the form in which RewardToSprite takes an item
        // to find its picture.
        var item = isDragon
            ? new PlayerReward(RewardType.item, 1, ConsumableItemSystem.DragonsSkillCurrencyRarityToItemId(rarity), PurchaseableItemTypes.DragonSkillCurrency)
            : new PlayerReward(RewardType.item, 1, ConsumableItemSystem.SkillScrollRarityToItemId(rarity), PurchaseableItemTypes.SkillScroll);
        // A negative id means that there is no item for this rarity. That is logged, and no
        // picture is looked up.
        if (item.itemId < 0) VududuzLogger.LogReportedError($"Unable to find item data for skill scroll of rarity {rarity}");
        else itemImage.Show(RewardUtils.RewardToSprite(item));
    }

    /// <summary>
    /// Sets both marks each time, so at most one is on, and a state other than these two clears
    /// both.
    /// </summary>
    public override void SetState(AllHeroesCell.CellState state)
        => (Cell.IsChosen, Cell.IsLocked) = (state == AllHeroesCell.CellState.Selected, state == AllHeroesCell.CellState.Locked);
}
