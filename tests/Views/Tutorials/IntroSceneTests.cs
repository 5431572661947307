/*
 * Makes a sample of each value of IntroTutorialType and lets its introduction run for two and a
 * half seconds. A value added to the enum gets a sample by itself, so GetTutorialData must have an
 * entry for it.
 */
using Game.Tutorials;
using Game.Tutorials.Intros;
using Tests.Screens;

namespace Tests.Tutorials;

public sealed class IntroSceneTests : SceneTests
{
    /// Samples of all introductions.
    public override IEnumerable<Sample> Samples => Enum.GetValues<IntroTutorialType>().Select(type => new Sample(IntroTutorialsScene.Name, game => Introduction(game, type))
    {
        Name = $"Intro-{type}",
        Then = game => game.Host.Run(seconds: 2.5f),
    });

    static object Introduction(PlayedGame game, IntroTutorialType type) =>
        new IntroTutorialPresenterView.Payload(game.Kingdom.Get<IntroTutorialsDataObject>().GetTutorialData(type)!, OnClose: null);
}
