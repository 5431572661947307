using System.Numerics;
using Engine;
using Engine.Animation;

namespace Game.Widgets.Flights;

/// Leads its object from one place of the world and one size to another.
public sealed class ScaleLocationAnimation : Component
{
    /// The speed counts whole ways in a second. It ends early when the object is hidden.
    public Task ScaleAnimation(Vector2 startPosition, Vector2 endPosition, Vector2 startScale, Vector2 endScale, float speed)
    {
        Show(0);
        return Run(token => AnimationUtils.Over(1 / speed, Show, token, unscaled: true));

        void Show(float share) => (this.WorldPosition, Object.Scale) = (Vector2.Lerp(startPosition, endPosition, share), Vector2.Lerp(startScale, endScale, share));
    }
}
