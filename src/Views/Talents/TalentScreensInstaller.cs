using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Talents;

public sealed class TalentTreeUIController(UIControllerInjectedDependencies deps) : AbstractUIController<TalentTreeView, TalentTreeViewState>(deps)
{
    public override string SceneName => TalentTreeScene.Name;

    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;
}

public sealed class TalentInfoUIController(UIControllerInjectedDependencies deps) : AbstractUIController<TalentInfoPopup, TalentInfoPopup.State>(deps)
{
    public override string SceneName => TalentInfoScene.Name;
}

/// The card that leads here also opens over battles.
sealed class TalentScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<TalentTreeUIController>();
        services.BindAll<TalentInfoUIController>();
    }
}
