using Game.Characters;
using Game.Screens.Controllers;
using Game.Stages;

namespace Game.MultiBattles;

/// The party that the queue is to fill up, and the rules of its battle.
public sealed record MultiBattleQueuePayload(IReadOnlyList<ICharacter> Party, FullBattleRulesPack? Rules);

public sealed class MultiBattleQueueUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<MultiBattleQueueSelectionView, MultiBattleQueuePayload>(deps)
{
    public override string SceneName => MultiBattleQueueScene.Name;
}
