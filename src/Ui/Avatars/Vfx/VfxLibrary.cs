using Engine.Audio;
using Engine.Drawing;
using Game.Art;
using Game.Art.Magic;
using Game.Widgets.Audio;
using Infrastructure.Logging;

namespace Game.Avatars.Vfx;

/// Finds effects, projectiles and sounds by name. Missing ones are reported once and return null.
public static class VfxLibrary
{
    static IEnumerable<EffectEmitterConfig> AllParts
        => Effect.All.Values.SelectMany(effect => effect.Parts).Concat(ProjectileConfig.All.Values.SelectMany(projectile => projectile.Parts));

    public static VfxPoolKey? Find(string? name, RgbColor? glow = null, bool lingers = false)
        => Row(Effect.All, name, "effect") is { } effect ? new(name!, effect.IsDyed ? glow : null, lingers) : null;

    public static ProjectileConfig? FindProjectile(string? name) => Row(ProjectileConfig.All, name, "projectile");
    public static Sound? FindSound(string? name) => Row(SoundsLibraryObject.All, name, "sound");

    /// Loads the pictures and sounds of all visual effects on other threads. There are only few, and they are small.
    public static Task PrepareAll(SpriteCache pictures)
    {
        var sounds = Effect.All.Values.Select(effect => effect.Sound).Concat(ProjectileConfig.All.Values.Select(projectile => projectile.fireSFX))
            .Select(FindSound).OfType<Sound>().Concat(HeroSFX.Sounds);
        return Task.WhenAll([Prepare(pictures, AllParts.Where(part => !part.IsDyed)), .. sounds.Select(sound => sound.Load())]);
    }

    /// Loads the pictures and sounds of the visual effects with these names in advance.
    public static Task Prepare(SpriteCache pictures, IEnumerable<string> effects)
    {
        var wanted = effects.Distinct().Select(name => Effect.All[name]).ToList();
        return Task.WhenAll([Prepare(pictures, wanted.SelectMany(effect => effect.Parts)),
            .. wanted.Select(effect => FindSound(effect.Sound)).OfType<Sound>().Select(sound => sound.Load())]);
    }

    /// Loads the effects that depend on a character's magic colour.
    public static Task PrepareDyed(SpriteCache pictures, RgbColor glow)
        => Prepare(pictures, AllParts.Where(part => part.IsDyed).Select(part => part.WithGlow(glow)));

    /// Draws the sprites of these particles in advance. Their sizes are read from files, which must not happen on the main thread.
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
