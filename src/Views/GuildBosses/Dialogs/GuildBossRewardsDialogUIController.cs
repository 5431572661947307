using Game.Screens.Controllers;

namespace Game.GuildBosses.Dialogs;

public sealed class GuildBossRewardsDialogUIController(UIControllerInjectedDependencies deps)
    : UIController<GuildBossRewardsView, GuildBossPlace>(deps, GuildBossRewardsScene.Name);
