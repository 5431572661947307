/*
 * Gives a plain sample to each registered scene that neither another SceneTests class nor a
 * TestsScene attribute names, so new scenes are covered without being listed.
 */
using System.Reflection;
using Engine.Building;
using Game.Installers;
using Game.Screens;

namespace Tests.Screens;

/// Samples of all scenes that no feature has a sample of.
public sealed class OtherSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
        new SceneBuilderRegistry(typeof(PresentableScreen).Assembly, typeof(GameInstallers).Assembly).Names.Except(Named).Order().Select(scene => new Sample(scene));

    /// <summary>
    /// Creates the other test classes to read their samples; this class is left out, since its
    /// Samples would call Named again without end.
    /// </summary>
    static IEnumerable<string> Named => typeof(SceneTests).Assembly.GetTypes().SelectMany(type =>
        type.IsSubclassOf(typeof(SceneTests)) && !type.IsAbstract && type != typeof(OtherSceneTests)
            ? ((SceneTests)Activator.CreateInstance(type)!).Samples.Select(sample => sample.Scene)
            : type.GetCustomAttributes<TestsSceneAttribute>().Select(mark => mark.Scene));
}
