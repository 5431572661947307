using Infrastructure.Content;

namespace Game.Passes;

/// The configuration of the Battle Pass, the Dragon Pass and the Forge Pass.
[Table("passes/passes.json")]
public sealed class PassConfigurationsHolder
{
    public IReadOnlyList<PassPrimaryConfigObject> PassConfigurations { get; init; } = [];

    /// The configuration of a pass. The content always contains all passes, but in tests some can be missing; a default is returned then.
    public PassPrimaryConfigObject GetPassConfiguration(PassType passType) => PassConfigurations.FirstOrDefault(pass => pass.PassType == passType)
        ?? new() { PassType = passType, MissionPointsIcon = "", PremiumPassIcon = "", ElitePassIcon = "" };

    public string GetPassPointsIcon(PassType passType) => GetPassConfiguration(passType).MissionPointsIcon;
    public string GetPremiumPassIcon(PassType passType) => GetPassConfiguration(passType).PremiumPassIcon;
    public string GetElitePassIcon(PassType passType) => GetPassConfiguration(passType).ElitePassIcon;

    /// The ids of all offers that sell this pass.
    public IReadOnlySet<string> GetPassOfferTemplatesBundleIds(PassType passType) => GetPassConfiguration(passType).CycleDefinitions
        .SelectMany(cycle => new[] { cycle.PremiumPassOfferTemplate, cycle.ElitePassOfferTemplate, cycle.ElitePassUpgradeOfferTemplate })
        .Select(offer => offer?.id ?? "")
        .Where(id => id != "")
        .ToHashSet();
}
