using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Talents;

/// Installs the services for talents. They are available in the whole game, since the details of heroes can also be opened after battles.
sealed class TalentScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<TalentTreeUIController>();
        services.BindScreen<TalentInfoPopup, TalentInfoPopup.State>(TalentInfoScene.Name);
    }
}
