using Engine;
using Engine.Building;
using Game.Widgets.Toggles;

namespace Game.Heroes.Lists;

/// The cell of a hero on an arena opponent's card, with the bonus that he has in the current arena season.
public sealed class AllHeroesCellWithBuff : Component
{
    public required AllHeroesCell AllHeroesCell { get; init; }
    public required SeasonalBuffButtonView SeasonalBuffButtonView { get; init; }

    public static AllHeroesCellWithBuff Create(ISceneElement parent, float width)
    {
        var cell = AllHeroesCell.Create(parent, width);
        var buff = cell.SeasonalBuffButton().BottomRight(44, 44, x: 13, y: 8).Hidden();
        buff.Object.Scale = new(.7f);                             // keeps the hero's face visible
        return cell.Object.Add(new AllHeroesCellWithBuff { AllHeroesCell = cell, SeasonalBuffButtonView = buff });
    }
}
