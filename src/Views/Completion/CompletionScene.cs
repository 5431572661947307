/*
 * Builds the result screen's scene: a touch target that fills the window, a currency panel, and
 * one child object for each built-in view. The views go to the container, which decides at run
 * time which of them to show.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Art;
using Game.Bars;
using Game.Completion.Gifts;
using Game.Completion.Results;

namespace Game.Completion;

public static class CompletionScene
{
    public const string Name = "CompletionScene";

    [SceneBuilder(Name)]
    public static CompletionScreenViewContainer Build(SceneObject root)
    {
        root.FillWindow().Add(new TouchArea { IsTouchTarget = true });
        var currencyPanel = root.CurrencyPanel(right: []);
        return root.Add(new CompletionScreenViewContainer
        {
            stageCompletionView = BattleResultScene.Build(View("BattleResult")),
            collectRewardsView = CollectRewardsViewBuilder.RewardList(View("RewardList")),
            collectChestRewardView = CollectRewardsViewBuilder.Chest(View("Chest"), currencyPanel),
            playerLevelUpView = CollectRewardsViewBuilder.LevelUp(View("LevelUp")),
        });

        // Views start hidden because the container activates a view after it has loaded its state.
        SceneObject View(string name) => root.Child(name).Fill().Hidden();
    }
}
