using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Heroes.Lists;

/// A hero in the list from which the player chooses the replacements for a series of battles. Shows his position in their queue instead of a check mark.
public sealed class AllHeroesQueueCell : AllHeroesCell, IAllHeroesCell<AllHeroesQueueCell>
{
    public required Label queueNumber { get; init; }

    public static new AllHeroesQueueCell Create(ISceneElement parent, float width) => Create(parent, width, cell => new AllHeroesQueueCell
    {
        Cell = cell,
        queueNumber = cell.Paint(new BadgeDisc(IsGold: true)).Center(width * .44f, width * .44f, y: width * .04f)
            .Hidden().Text("", TextStyles.Bright(width * .24f)).Fill(),
    });

    /// Shows a hero with his position in the queue of replacements for a series of battles. queueIndex starts at 0 and is -1 for heroes who aren't in the
    /// queue.
    public void Init(int queueIndex, ICharacter character, CellState state)
    {
        Init(character);
        if (queueIndex < 0) ClearIndex();
        else SetIndex(queueIndex + 1);
        SetState(state);
    }

    public void SetIndex(int index) => queueNumber.Says($"{index}").Object.Parent!.SetActive(Cell.IsAway = true);
    public void ClearIndex() => queueNumber.Object.Parent!.SetActive(Cell.IsAway = false);

    public override void SetState(CellState state) => base.SetState(state == CellState.Selected ? CellState.Default : state);
}
