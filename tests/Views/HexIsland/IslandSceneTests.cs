/*
 * Lists the island's scenes as samples for SceneTests, some with an input or a step to take once
 * open.
 */
using Engine.Input;
using Game.HexIsland;
using Game.HexIsland.Bosses;
using Tests.Screens;

namespace Tests.HexIsland;

public sealed class IslandSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(VazovidiScene.Name, _ => new SpecificStageInput()) { Then = SkipStory },
        new(VazovidiBossesScene.Name),
        new(VazovidiBossesScene.Name) { Name = "IslandBosses-Sets", Then = game => game.Tap("Tongue#2").Settled() },
        new(VazovidiInfoScene.Name),
    ];

    /// Closes the introduction, which is shown on the first visit.
    internal static void SkipStory(PlayedGame game)
    {
        // A screen still on its way isn't on top yet, so it has to arrive before the loop looks
        // and presses Escape.
        game.Settled();
        while (game.Stack.TopScreen is not VazovidiView) game.Press(Key.Escape).Settled();
    }
}
