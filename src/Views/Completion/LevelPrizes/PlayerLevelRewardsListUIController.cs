/*
 * Opens the list of level rewards through its scene's name; the payload is empty because the view
 * gets its data injected.
 */
using Game.Screens.Controllers;

namespace Game.Completion.LevelPrizes;

public interface IPlayerLevelRewardsListUIController
{
    Task Show();
}

public sealed class PlayerLevelRewardsListUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<PlayerLevelRewardsListView, VoidPayload>(deps, PlayerLevelRewardsScene.Name), IPlayerLevelRewardsListUIController
{
    public Task Show() => Show(default);
}
