/*
 * Registers LanguageChooser in the project's container.
 */
using Infrastructure.Wiring;

namespace Infrastructure.Localization;

sealed class LocalizationInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<LanguageChooser>();
}
