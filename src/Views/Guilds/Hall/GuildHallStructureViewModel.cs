/*
 * Sends a click on the guild hall's structure to the guild screen or, failing that, to the base
 * class.
 */
using Game.Empire;
using Game.Empire.Buildings;
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Guilds.Hall;

/// The guild hall on the kingdom's map. A click opens the guild screen.
public sealed class GuildHallStructureViewModel(IStructureManager hall, StructureViewServices services, IGuildScreenUIController guilds)
    : StructureViewModel(hall, services)
{
    public override void HandleStructureClicked(StructureView view, EmpireStructureDialogInfoViewMode? initialTab, int? initialSubTabIndex)
    {
        // A hall at level 0 or under construction, or a request for a particular tab, needs the
        // base class's handling.
        if (StructureManager is { Level: > 0, IsUnderConstruction: false } && initialTab is null)
            guilds.ShowGuildScreen(UIControllerShowMode.Show, handleMainTabBar: true).Forget();
        else base.HandleStructureClicked(view, initialTab, initialSubTabIndex);
    }
}
