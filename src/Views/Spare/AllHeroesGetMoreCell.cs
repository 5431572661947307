using Engine;
using Engine.Building;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Spare;

/// A cell at the end of short hero lists that shows how to get more heroes.
public sealed class AllHeroesGetMoreCell : AllHeroesCellBase, IAllHeroesCell<AllHeroesGetMoreCell>
{
    public override AllHeroesCellType CellType => AllHeroesCellType.GetMoreHeroes;

    public static AllHeroesGetMoreCell Create(ISceneElement parent, float width)
    {
        var background = parent.Paint(new HeroCellFrame(Palette.Plum, HasFoot: false)).Center(width, width * ListCellElements.HeroShape);
        background.Icon("heroes", width * .6f).Icon("plus", width * .32f).BottomRight(x: 6, y: -6);
        var cell = background.Object.Add(new AllHeroesGetMoreCell());
        background.Clickable().Clicked += cell.CellPressed;
        return cell;
    }
}
