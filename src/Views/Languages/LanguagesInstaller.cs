/*
 * Registers the language popup under its scene name and lets ChooseLanguageSignal open it with a
 * default payload.
 */
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Languages;

sealed class LanguagesInstaller : KingdomInstaller
{
    public override void Install(Container services)
        => services.BindScreen<ChooseLanguagePopupView, VoidPayload, ChooseLanguageSignal>(ChooseLanguageScene.Name, _ => default);
}
