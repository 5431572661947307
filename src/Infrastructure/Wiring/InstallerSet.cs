using System.Reflection;

namespace Infrastructure.Wiring;

/// Finds all installers, the classes that register services in a container, in these assemblies.
public sealed class InstallerSet(params Assembly[] assemblies)
{
    readonly Installer[] all =
    [
        .. assemblies.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsSubclassOf(typeof(Installer)) && !type.IsAbstract)
            .OrderBy(type => type.FullName, StringComparer.Ordinal)
            .Select(type => (Installer)Activator.CreateInstance(type)!),
    ];

    /// Runs all installers for the given container and then starts it. Services that the caller has bound to it before are created first.
    public Container Open(Container container)
    {
        Install(container);
        container.Start();
        return container;
    }

    public void Install(Container container)
    {
        foreach (var installer in all)
            if (installer.Container == container.Name) installer.Install(container);
    }
}
