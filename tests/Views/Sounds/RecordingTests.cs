/*
 * Reads the recorded sounds to check that each is loud enough to hear near its beginning, and that
 * footsteps vary.
 */
using Game.Sounds;
using Game.Widgets.Audio;
using Xunit;

namespace Tests.Sounds;

public class RecordingTests
{
    [Fact]
    public void Every_sound_has_a_recording()
        => Assert.All(SoundsLibraryObject.All, sound => Assert.Contains(sound.Value.Read().Take(4).SelectMany(block => block), sample => sample > 100));

    [Fact]
    public void Steps_never_sound_the_same_twice_in_a_row()
    {
        // Arrays are compared by reference, so two steps are equal only if they share one
        // recording's array.
        var heard = Enumerable.Range(0, 50).Select(_ => Effects.Step.Read().Single().Array).ToList();
        Assert.InRange(heard.Distinct().Count(), 3, heard.Count);
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), pair => pair.First == pair.Second);
    }
}
