using Engine.Audio;
using Engine.Drawing;
using Game.Art;
using Game.Art.Magic;
using Game.Widgets.Audio;
using Infrastructure.Logging;

namespace Game.Avatars.Vfx;

/// Effects, projectiles and their sounds by the names that the tables use. What isn't there is reported once, and the battle goes on.
public static class VfxLibrary
{
    static IEnumerable<EffectEmitterConfig> AllParts
        => Effect.All.Values.SelectMany(effect => effect.Parts).Concat(ProjectileTemplate.All.Values.SelectMany(shot => shot.Parts));

    public static VfxTemplate? Find(string? name, Tone? glow = null, bool lingers = false)
        => Row(Effect.All, name, "effect") is { } effect ? new(name!, effect.IsDyed ? glow : null, lingers) : null;

    public static ProjectileTemplate? FindProjectile(string? name) => Row(ProjectileTemplate.All, name, "projectile");
    public static Sound? FindSound(string? name) => Row(SoundsLibraryObject.All, name, "sound");

    /// Draws and mixes all there is on other threads: they are few and small.
    public static Task PrepareAll(SpriteCache pictures)
    {
        var sounds = Effect.All.Values.Select(effect => effect.Sound).Concat(ProjectileTemplate.All.Values.Select(shot => shot.fireSFX))
            .Select(FindSound).OfType<Sound>().Concat(HeroSFX.Sounds);
        return Task.WhenAll([Prepare(pictures, AllParts.Where(part => !part.IsDyed)), .. sounds.Select(sound => sound.Samples)]);
    }

    /// Only these.
    public static Task Prepare(SpriteCache pictures, IEnumerable<string> effects)
    {
        var wanted = effects.Distinct().Select(name => Effect.All[name]).ToList();
        return Task.WhenAll([Prepare(pictures, wanted.SelectMany(effect => effect.Parts)),
            .. wanted.Select(effect => FindSound(effect.Sound)).OfType<Sound>().Select(sound => sound.Samples)]);
    }

    /// What takes the colour of somebody's magic.
    public static Task PrepareDyed(SpriteCache pictures, Tone glow) => Prepare(pictures, AllParts.Where(part => part.IsDyed).Select(part => part.In(glow)));

    /// Their sizes come from their files, which the main thread shouldn't read.
    static async Task Prepare(SpriteCache pictures, IEnumerable<EffectEmitterConfig> parts)
    {
        var wanted = await Task.Run(() => parts.Select(part => part.Picture).Distinct().Select(picture => (picture, picture.Size)).ToArray());
        await Task.WhenAll(wanted.Select(one => pictures.Ready(one.picture, one.Size)));
    }

    static T? Row<T>(IReadOnlyDictionary<string, T> table, string? name, string kind) where T : class
    {
        if (string.IsNullOrEmpty(name)) return null;
        if (table.TryGetValue(name, out var row)) return row;
        VududuzLogger.LogReportedErrorOnce($"Unexpected, there is no {kind} named {name}", $"{nameof(VfxLibrary)}.{kind}.{name}");
        return null;
    }
}
