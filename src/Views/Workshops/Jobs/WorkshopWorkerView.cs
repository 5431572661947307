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

/// The character above a workshop's list of jobs. It is idle, works on the running job, or is happy about a completed one.
public class WorkshopWorkerView : Component
{
    WorkshopJobState? shown;

    public Actor? worker { get; init; }

    public virtual void Show(Workshop workshop)
    {
        var work = workshop.ReadyLevel is not null ? WorkshopJobState.Ready : workshop.RunningLevel is not null ? WorkshopJobState.Running
            : WorkshopJobState.Idle;
        if (work == shown) return;
        shown = work;
        Change(workshop, work);
    }

    protected virtual void Change(Workshop workshop, WorkshopJobState work) => worker?.Play(work switch
    {
        WorkshopJobState.Running => static (pose, time) => FigureMotions.Work(FigureMotions.Attack, pose, time % 1),
        WorkshopJobState.Ready => FigureMotions.Cheer,
        _ => FigureMotions.Idle,
    });
}

/// The smith of the forge. The artifact lies on the anvil, and she holds it up when it is completed.
public sealed class ForgeSmithView : WorkshopWorkerView
{
    static readonly Predicate<string> isHammer = static bone => bone == "grip";

    public required SceneObject blade { get; init; }
    public required SceneObject piece { get; init; }
    public required SpriteGraphic pieceImage { get; init; }

    protected override void Change(Workshop workshop, WorkshopJobState work)
    {
        base.Change(workshop, work);
        blade.SetActive(work == WorkshopJobState.Running);
        var isReady = piece.SetActiveState(work == WorkshopJobState.Ready);
        worker!.HidesBone = isReady ? isHammer : null;
        if (!isReady) return;
        worker.Play(FigureMotions.Present);
        pieceImage.Show(workshop is ForgeManager { ReadyPiece: { } made }
            ? ArtifactPictures.Of(made.artifactType, DataLoader.GetArtifactSetDataById(made.artifactSetId)).Signed : new IconPicture("weapon"));
    }
}

/// The egg in the dragon pit, a workshop whose jobs give dragons. The egg moves more strongly towards the end of the job.
public sealed class DragonPitEggView : WorkshopWorkerView
{
    const float MaxLean = 11;

    [Inject] readonly ISummonDefinitions definitions = null!;

    public required SpriteGraphic egg { get; init; }

    public override void Show(Workshop workshop)
    {
        base.Show(workshop);
        if (workshop.JobLevel is not { } level) return;
        var done = 1 - workshop.GetSecondsRemainingForLevel(level) / (float)workshop.GetTotalSecondsForLevel(level);
        egg.Object.Rotation = MaxLean * (.15f + .85f * done) * (float)Math.Sin(Loop.UnscaledTime * (3 + 9 * done));
    }

    protected override void Change(Workshop workshop, WorkshopJobState work)
    {
        var summon = workshop.JobLevel is { } level ? ((SummonWorkshop)workshop).ConfigOf(level) : null;
        if (egg.Object.SetActiveState(summon is not null)) egg.ShowIcon(definitions.SafelyGetIcon(summon!.iconSpriteIndex));
    }
}
