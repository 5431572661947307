using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Talents;

/// The card that leads here also opens over battles.
sealed class TalentScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<TalentTreeUIController>();
        services.BindScreen<TalentInfoPopup, TalentInfoPopup.State>(TalentInfoScene.Name);
    }
}
