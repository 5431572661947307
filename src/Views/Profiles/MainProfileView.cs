using Engine;
using Game.Kit;
using Game.Saves;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// The player's profile with the settings and the account.
public sealed class MainProfileView : ModalPopup, IUIControllerViewVoidPayload
{
    [Inject] readonly ISaveGameService saves = null!;

    public enum TabTypes { Account = 0, Settings = 1, Info = 2, Support = 3 }

    public required Tabs tabs { get; init; }

    /// The pages of the player's profile, in the order of the tabs.
    public required Component[] views { get; init; }

    public override void ReloadScreenData()
    {
        saves.Save();
        tabs.Chosen = (int)TabTypes.Account;
        ShowTab(tabs.Chosen);
    }

    protected override void OnCreate() => tabs.Changed += ShowTab;

    void ShowTab(int chosen)
    {
        foreach (var (index, view) in views.Index()) view.Object.SetActive(index == chosen);
    }
}
