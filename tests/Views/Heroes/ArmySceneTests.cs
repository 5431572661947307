/*
 * Supplies the base class with samples of the heroes screen and the book of heroes, each reached
 * by a few taps from the opened scene. The book's samples run on for 0.3 seconds so that its pages
 * can settle.
 */
using Game.Heroes.Army;
using Game.Heroes.Book;
using Tests.Screens;

namespace Tests.Heroes;

public sealed class ArmySceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(HeroesScene.Name),
        new(HeroesScene.Name) { Name = "Heroes-Filters", Then = game => game.Tap("Funnel").Tap("Filter#2") },
        new(HeroesScene.Name) { Name = "Heroes-Dragons", Then = game => game.Tap("Tongue#2") },
        new(BookOfHeroesScene.Name) { Then = game => game.Host.Run(seconds: .3) },
        new(BookOfHeroesScene.Name) { Name = "Book-Faction", Then = game => game.Tap("Crest#2").Host.Run(seconds: .3) },
        new(BookOfHeroesScene.Name) { Name = "Book-Bosses", Then = game => game.Tap("Leaf#2").Host.Run(seconds: .3) },
    ];
}
