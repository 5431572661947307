/*
 * Binds the attacker log's view and request type to its scene name, with the behaviour inherited.
 */
using Game.Screens.Controllers;

namespace Game.GuildBosses.Dialogs;

public sealed class GuildBossAttackerLogDialogUIController(UIControllerInjectedDependencies deps)
    : UIController<GuildBossAttackerLogView, GuildBossDialogRequest>(deps, GuildBossAttackerLogScene.Name);
