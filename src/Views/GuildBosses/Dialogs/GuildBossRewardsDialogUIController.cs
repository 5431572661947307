/*
 * Ties the rewards view and its request type to the rewards scene's name.
 */
using Game.Screens.Controllers;

namespace Game.GuildBosses.Dialogs;

public sealed class GuildBossRewardsDialogUIController(UIControllerInjectedDependencies deps)
    : UIController<GuildBossRewardsView, GuildBossDialogRequest>(deps, GuildBossRewardsScene.Name);
