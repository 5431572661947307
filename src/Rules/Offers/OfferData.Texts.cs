using Game.StaticData;
using Infrastructure.Localization;
using MemoryPack;

namespace Game.Offers;

public partial class OfferData
{
    /// A deep copy: whatever changes in it, the content stays as it is.
    public OfferData Copy() => MemoryPackSerializer.Deserialize<OfferData>(MemoryPackSerializer.Serialize(this))!;

    /// An offer that runs is shown as its config tells now. Its goods and times stay, unless the config insists on its own.
    public void FollowConfig(OfferData config)
    {
        if (config == this) return;
        (layout, popupType, bubbleIconId) = (config.layout, config.popupType, config.bubbleIconId);
        (displayNameLocKey, descriptionLocKey, subtitleLocKey, ribbonLocKey) =
            (config.displayNameLocKey, config.descriptionLocKey, config.subtitleLocKey, config.ribbonLocKey);
        if (!config.forceOverridingOfferData) return;
        (rewards, offeringStartTime, offeringEndTime) = ([.. config.rewards ?? []], config.offeringStartTime, config.offeringEndTime);
        if (Math.Max(config.endTime, config.offeringEndTime) is > 0 and var end) endTime = end;
    }

    /// In the language of now. What has no key keeps its words.
    public void UpdateStringsFromLocKeys()
    {
        if (Layout.characterId > 0) (localizationParams ??= [])["name"] = DataLoader.GetCharactersBaseDataByID(Layout.characterId).LocalizedName;
        PlaceholderValue[] values = [.. (localizationParams ?? []).Select(entry => new PlaceholderValue(entry.Key, entry.Value))];
        displayName = Translated(displayNameLocKey, values) ?? displayName;
        description = Translated(descriptionLocKey, values) ?? description;
        subtitle = Translated(subtitleLocKey) ?? subtitle;
        ribbon = Translated(ribbonLocKey) ?? ribbon;
    }

    static string? Translated(string? key, params ReadOnlySpan<PlaceholderValue> values) => string.IsNullOrEmpty(key) ? null : key.Translate(values);
}
