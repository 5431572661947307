/*
 * Registers the services behind the dialogs, among them the factory that
 * CharacterAlertDialog.CreateNewAlert locates for each new alert.
 */
using Infrastructure.Wiring;

namespace Game.Screens.Dialogs;

sealed class DialogsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<CharacterAlertDialog.Factory>();
        services.BindAll<ConfirmationDialogHelper>();
        services.BindAll<SystemSignalAlertPresenter>();
        services.BindAll<ErrorDialogs>();
    }
}
