using System.Reflection;
using Engine.Drawing;
using Infrastructure.Logging;

namespace Engine.Building;

/// Marks a method that builds a scene. Its root fills the stage. The name is used to load it.
[AttributeUsage(AttributeTargets.Method)]
public class SceneBuilderAttribute(string name) : Attribute
{
    public string Name => name;
}

/// Marks the method that builds a template, an object that is copied whenever it is needed. The address is the name by which the template is found.
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplateBuilderAttribute(string address) : SceneBuilderAttribute(address);

/// Finds the method that builds a scene or a template by its name.
public sealed class SceneBuilderRegistry
{
    readonly Dictionary<string, Func<SceneObject, Component>> builders = [];

    public SceneBuilderRegistry(params Assembly[] assemblies)
    {
        foreach (var type in assemblies.SelectMany(a => a.GetTypes()))
            foreach (var method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (method.GetCustomAttribute<SceneBuilderAttribute>() is { } mark)
                    builders.Add(mark.Name, method.CreateDelegate<Func<SceneObject, Component>>());
    }

    public IEnumerable<string> Names => builders.Keys;

    /// The template with this name, which creates a part of a scene. For names that are stored in data: a missing template is replaced by a visible
    /// placeholder.
    public TemplateInstantiator<Component> Template(string address)
    {
        if (builders.TryGetValue(address, out var build)) return new(build);
        VududuzLogger.LogReportedErrorOnce($"There is no template {address}", address);
        return new(root => root.Paint(new MissingSprite(address)).Center(100, 100));
    }

    public Component Build(string name, SceneObject root)
        => builders.TryGetValue(name, out var build) ? build(root) : throw new ArgumentException($"There is no scene or template {name}.");
}
