using Engine;
using Engine.Drawing;
using Game.Kit.Surfaces;

namespace Game.Campaign;

/// A row of three stars: won, won quickly, or still to be won.
public sealed class StarsController : Component
{
    public required Painting[] starImages { get; init; }

    public void UpdateStars(StageStars stars) => UpdateStars(stars.ToStarStates());

    public void UpdateStars(IReadOnlyList<StarState> states)
    {
        foreach (var (place, image) in starImages.Index())
        {
            var state = states.ElementAtOrDefault(place);
            image.Show(new IconPicture(state == StarState.Blitz ? "star-blitz" : "star", IsSpent: state == StarState.Off));
        }
    }
}
