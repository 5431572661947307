using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Languages;

sealed class LanguagesInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<ChooseLanguageUIController>();
}
