using Engine;
using Engine.Building;
using Engine.Particles;

namespace Game.Art.Magic;

public static class ParticleEffectElements
{
    const float DrawnHeight = 100;

    extension(ISceneElement parent)
    {
        /// Plays an effect once at the feet of a character with this height. `behind` is the parent for particles that are drawn behind the character.
        public OneShotEffect Effect(string name, float height = DrawnHeight, ISceneElement? behind = null)
        {
            var back = (behind ?? parent).Begin(name, height);
            var front = parent.Begin(name, height);
            foreach (var part in front.Effect.Parts) (part.IsBehind ? back : front).Particles(part);
            return front;
        }

        /// Adds a permanent particle effect, such as sparks or snow.
        public Emitter Particles(EffectEmitterConfig part)
        {
            var picture = part.Picture;
            return parent.Child(part.Drawing).Add(new Emitter(part) { Picture = picture, PictureSize = picture.Size });
        }

        OneShotEffect Begin(string name, float height)
        {
            var effect = parent.Child(name).Add(new OneShotEffect(Magic.Effect.All[name]));
            effect.Object.Scale = new(height / DrawnHeight);
            return effect;
        }
    }
}
