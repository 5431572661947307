using Engine;
using Engine.Drawing;
using Game.Kit.Surfaces;
using Infrastructure.Wiring;

namespace Game.Campaign;

/// A row of three stars for a stage: earned, earned by a blitz victory, which needs few turns, or missing.
public sealed class StarsController : Component
{
    [Inject] readonly SagaDifficultiesConfigObject difficulties = null!;

    public required SpriteGraphic[] starImages { get; init; }

    public void UpdateStars(StageStars stars, SagaDifficulty difficulty) => UpdateStars(stars.ToStarStates(), difficulty);

    public void UpdateStars(IReadOnlyList<StarState> states, SagaDifficulty difficulty)
    {
        var look = difficulties.UI[difficulty];
        foreach (var (index, image) in starImages.Index())
        {
            image.Show(new IconPicture(states.ElementAtOrDefault(index) switch
            {
                StarState.Blitz => "star-blitz",
                StarState.Full => look.starSpriteFull,
                _ => look.starSpriteEmpty,
            }));
        }
    }
}
