using Engine;
using Engine.Drawing;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData;
using Game.Summons;
using Game.Widgets.Artifacts;
using Game.Workshops.Forge;
using Infrastructure.Wiring;

namespace Game.Workshops.Jobs;

/// Above the list, somebody shows how the work goes: busy while there is some, at rest when there is none, and glad of what is ready.
public class WorkshopWork : Component
{
    WorkshopState? shown;

    public Actor? worker { get; init; }

    public virtual void Show(Workshop workshop)
    {
        var work = workshop.ReadyLevel is not null ? WorkshopState.Ready : workshop.RunningLevel is not null ? WorkshopState.Running : WorkshopState.Idle;
        if (work == shown) return;
        shown = work;
        Change(workshop, work);
    }

    protected virtual void Change(Workshop workshop, WorkshopState work) => worker?.Play(work switch
    {
        WorkshopState.Running => static (pose, time) => Motion.Attack(pose, time % 1),
        WorkshopState.Ready => Motion.Cheer,
        _ => Motion.Idle,
    });
}

/// The piece glows on the anvil; when it is done, the smith holds it up in place of her hammer.
public sealed class ForgeWork : WorkshopWork
{
    static readonly Predicate<string> isHammer = static bone => bone == "grip";

    public required SceneObject blade { get; init; }
    public required SceneObject piece { get; init; }
    public required Painting pieceImage { get; init; }

    protected override void Change(Workshop workshop, WorkshopState work)
    {
        base.Change(workshop, work);
        blade.SetActive(work == WorkshopState.Running);
        var isReady = piece.SetActiveState(work == WorkshopState.Ready);
        worker!.HidesBone = isReady ? isHammer : null;
        if (!isReady) return;
        worker.Play(Motion.Present);
        pieceImage.Show(workshop is ForgeManager { ReadyPiece: { } made }
            ? ArtifactLook.Of(made.artifactType, DataLoader.GetArtifactSetDataById(made.artifactSetId)).Signed : new IconPicture("weapon"));
    }
}

/// The egg of the job lies in the nest, and rocks harder as its time runs out.
public sealed class PitWork : WorkshopWork
{
    const float MostLean = 11;

    [Inject] readonly ISummonDefinitions definitions = null!;

    public required Painting egg { get; init; }

    public override void Show(Workshop workshop)
    {
        base.Show(workshop);
        if (workshop.JobLevel is not { } level) return;
        var done = 1 - workshop.GetSecondsRemainingForLevel(level) / (float)workshop.GetTotalSecondsForLevel(level);
        egg.Object.Rotation = MostLean * (.15f + .85f * done) * (float)Math.Sin(Loop.UnscaledTime * (3 + 9 * done));
    }

    protected override void Change(Workshop workshop, WorkshopState work)
    {
        var summon = workshop.JobLevel is { } level ? ((SummonWorkshop)workshop).ConfigOf(level) : null;
        if (egg.Object.SetActiveState(summon is not null)) egg.ShowIcon(definitions.SafelyGetIcon(summon!.iconSpriteIndex));
    }
}
