using Game.Heroes;
using Tests.Screens;

namespace Tests.Heroes;

public sealed class HeroCardSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples => [new(HeroCardScene.Name, _ => Game.Samples.Heroes)];
}
