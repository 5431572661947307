/*
 * Collects the public static fields of Effects and MusicTracks by reflection into one dictionary,
 * which serves all lookups by name.
 */
using System.Reflection;
using Engine.Audio;
using Game.Sounds;
using Infrastructure.Assets;
using Infrastructure.Logging;

namespace Game.Widgets.Audio;

/// All sounds and music tracks by name.
public sealed class SoundsLibraryObject : ISoundsLibrary
{
    /// <summary>
    /// Field names must be unique across both classes even when case is ignored, since ToDictionary
    /// throws on a duplicate key.
    /// </summary>
    static readonly Dictionary<string, Sound> sounds = new[] { typeof(Effects), typeof(MusicTracks) }
        .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public))
        .ToDictionary(field => field.Name, field => (Sound)field.GetValue(null)!, StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyDictionary<string, Sound> All => sounds;

    /// <summary>
    /// Throws KeyNotFoundException for an unknown name, whereas GetSound logs it and returns null.
    /// </summary>
    public static Sound Find(string name) => sounds[name];

    public AssetRef<Sound>? GetSound(string soundId)
    {
        if (sounds.ContainsKey(soundId)) return new(soundId);
        VududuzLogger.LogReportedError($"No sound with ID {soundId} found");
        return null;
    }
}
