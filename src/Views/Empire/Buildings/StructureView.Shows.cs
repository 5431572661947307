/*
 * Plays the short effects of a map building: stars and a bounce with dust, a falling scaffold, and
 * the castle's seasonal decoration. Refresh starts Celebrate or Bounce, Replace starts Drop, and
 * Begin adds the decoration once. The bounce writes to the scale of figure, which stays the same
 * object when the building inside it is replaced, so both can happen in one frame.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Particles;
using Game.Empire.Houses;
using Game.Kit.Surfaces;
using Game.Players.Seasons;
using Game.Sounds;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Empire.Buildings;

/// The part of a building's view with its effects and animations.
partial class StructureView
{
    const float BounceSeconds = .6f, DropSeconds = .35f;

    static readonly ParticleEmitterConfig stars = new()
    {
        Burst = 12,
        Life = new(.8f, 1.2f),
        Speed = new(190, 300),
        Direction = new(35, 145),
        Gravity = 420,
        Spin = new(-240, 240),
        Size = new(.6f, 1),
        Opacity = new((0, 1), (.7f, 1), (1, 0)),
    };

    [Inject] readonly IAudioManager audio = null!;
    [Inject] readonly ISeasonConfigManager seasons = null!;

    void AddSeasonalOverlay(IStructureManager structure)
    {
        // The level passed here doesn't matter, because Zoom comes from the look of the structure
        // type and not from the stage chosen by level.
        if (structure.StructureType == EmpireStructureType.Castle)
            button.SeasonalOverlay(seasons, KingdomStructureType.Castle, StructurePicture.Of(structure.Instance, 1).Zoom);
    }

    void Celebrate(IStructureManager structure)
    {
        Bounce();
        Burst(new Emitter(stars) { Picture = new IconPicture("star"), PictureSize = new(30) }, height: button.Object.Size.Y / 2);
        // The sound is left out under a non-transient full screen, while the stars and the bounce
        // run regardless.
        if (!stack.HasNonTransientFullScreenInStack) audio.PlayRawClip(structure.StructureType == EmpireStructureType.Castle ? Effects.Victory : Effects.Done);
    }

    void Bounce()
    {
        var dust = new ParticleEmitterConfig
        {
            Burst = 16,
            Width = button.Object.Size.X,
            Life = new(.5f, .9f),
            Speed = new(30, 90),
            Direction = new(10, 170),
            Size = new(.7f, 1.3f),
            Growth = new((0, .5f), (1, 1.4f)),
            Opacity = new((0, .95f), (1, 0)),
        };
        Burst(new Emitter(dust) { Picture = new SmokePuffPicture(0xF8E9C0), PictureSize = new(40) }, height: 8);
        _ = Run(token => AnimationUtils.Over(BounceSeconds, share =>
        {
            // A cosine of one and a half periods that fades out. Share 0 gives -.16, so the figure
            // is 1.096 wide and .84 high; share 1/3 gives about .107, so it is narrow and tall;
            // share 1 gives 0, the normal shape.
            var stretch = -.16f * MathF.Cos(share * 3 * MathF.PI) * (1 - share);
            figure.Scale = new(1 - stretch * .6f, 1 + stretch);
        }, token, unscaled: true));
    }

    void Drop(SceneObject scaffold)
    {
        // Moves the scaffold from the old body to the slot, so that it outlives that body, which
        // Replace destroys right afterwards.
        Object.Add(scaffold);
        scaffold.Destroy(after: DropSeconds);
        _ = Run(token => AnimationUtils.Over(DropSeconds, share => scaffold.Scale = new(1 + share * .15f, 1 - share * share), token, unscaled: true));
    }

    /// <summary>
    /// The delay must exceed the longest particle life, which is 1.2 seconds for the stars and .9
    /// for the dust.
    /// </summary>
    void Burst(Emitter emitter, float height) => this.Child("Burst").Bottom(0, 0, y: height).Add(emitter).Object.Destroy(after: 1.5);

    /// <summary>
    /// A bounce that is cut short would otherwise leave the building squashed or stretched.
    /// </summary>
    protected override void OnDisable() => figure.Scale = new(1);
}
