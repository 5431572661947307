using Engine;
using Game.Pools;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;

namespace Game.QuickGo;

/// A menu of places to go to. By default, it is closed together with all other screens before a place is opened.
public sealed class QuickGoMenuView : ModalPopup, IUIControllerView<ShowQuickGoMenuSignal>
{
    const float Rim = 132;
    const int MaxRowsInSight = 8;

    IReadOnlyList<QuickGoMenuOption> options = [];
    TemplateListItemManager<QuickGoMenuOptionView> Rows => field ??= new(new(QuickGoMenuOptionView.Build), optionsContainer, poolSize: 6);

    public required SceneObject dialog { get; init; }
    public required SceneObject optionsContainer { get; init; }

    /// Sets the options of the menu in which the player selects a place to go to. They are copied, since the caller may reuse the list.
    public void UpdatePayload(ShowQuickGoMenuSignal payload)
    {
        options = [.. payload.Options];
        if (IsOn) RefreshUI();
    }

    protected override void OnEnable() => RefreshUI();

    void RefreshUI()
    {
        Rows.DeleteAll();
        foreach (var (index, option) in options.Index()) Rows.GetOrCreateItem(index).Init(option);
        dialog.SizeDelta = dialog.SizeDelta
            with
        { Y = Rim + Math.Clamp(options.Count, 1, MaxRowsInSight) * (QuickGoMenuOptionView.Height + QuickGoMenuScene.Spacing) };
    }
}
