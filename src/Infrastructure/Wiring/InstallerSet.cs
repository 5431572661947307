using System.Reflection;

namespace Infrastructure.Wiring;

/// All installers of these assemblies.
public sealed class InstallerSet(params Assembly[] assemblies)
{
    readonly Installer[] all =
    [
        .. assemblies.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsSubclassOf(typeof(Installer)) && !type.IsAbstract)
            .OrderBy(type => type.FullName, StringComparer.Ordinal)
            .Select(type => (Installer)Activator.CreateInstance(type)!),
    ];

    /// Runs those that belong to this container, then starts it. What its maker has bound before, such as a payload, comes first.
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
