using Game.Screens.Controllers;

namespace Game.Heroes;

public sealed class HeroCardUIController(UIControllerInjectedDependencies deps) : AbstractUIController<HeroCardView, HeroCardPayload>(deps)
{
    public override string SceneName => "HeroCardScene";
}
