using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Input;
using Game.Campaign.Episodes;
using Game.Campaign.Lands;
using Game.Kit;
using Game.Tutorials.Tags;
using Infrastructure.Wiring;

namespace Game.Campaign.Maps;

/// The button of a stage on the map of a campaign episode: locked, next or completed.
public sealed class StageNode : Component
{
    const float OpenScale = 1.2f;

    [Inject] readonly SagaDifficultiesConfigObject difficulties = null!;

    public required StageDescriptor StageDescriptor { get; init; }
    public required Button button { get; init; }
    public required SpriteGraphic disc { get; init; }

    /// The stage's number, or a skull for a boss.
    public required SceneObject sign { get; init; }

    public required SceneObject lockIcon { get; init; }
    public required StarsController starsController { get; init; }

    /// The position on the campaign map at which the party stands while this stage is the next one.
    public Vector2 PartyPlace { get; private set; }

    /// The dots of the path that leads from the previous stage to this one on the campaign's map.
    IReadOnlyList<SpriteGraphic> breadcrumbs = [];

    public void PlaceAt(Vector2 place, Vector2 partyPlace, IReadOnlyList<SpriteGraphic> pathDots)
        => (Object.Position, PartyPlace, breadcrumbs) = (place, partyPlace, pathDots);

    public void Initialize(bool isUnlocked, ImmutableStageProgress progress, SagaDifficulty difficulty, bool isRevealed)
    {
        var isNext = isUnlocked && !progress.DidComplete;
        disc.Show(new StageMarkerDisc(isNext ? StageMarkerDisc.Gold : isUnlocked ? difficulties.UI[difficulty].stageColor.ToRgbColor()
            : Palette.Slate, HasHalo: isNext));
        Object.Scale = new(isNext ? OpenScale : 1);
        button.Tagged("next-stage", isNext && isRevealed);
        button.Shortcut = isNext ? Key.Enter : null;
        sign.SetActive(isUnlocked);
        lockIcon.SetActive(!isUnlocked);
        (lockIcon.Rotation, lockIcon.Scale) = (0, Vector2.One);
        starsController.Object.SetActive(isUnlocked && progress.DidComplete);
        starsController.UpdateStars(progress.stageStars, difficulty);
        foreach (var breadcrumb in breadcrumbs) breadcrumb.Show(new StagePathDot(IsWalked: isUnlocked));
    }

    /// Animates the unlocking of a stage: the dots of its path light up one by one, then the lock shakes and grows.
    public async Task PlayUnlock(CancellationToken token)
    {
        foreach (var breadcrumb in breadcrumbs)
        {
            breadcrumb.Show(new StagePathDot(IsWalked: true));
            await Loop.Delay(.07, unscaled: true, token);
        }
        await AnimationUtils.Over(.35f,
            share => (lockIcon.Rotation, lockIcon.Scale) = (18 * MathF.Sin(share * 3 * MathF.Tau), new(1 + share * .6f)), token, unscaled: true);
    }
}
