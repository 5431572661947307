using Game.StaticData;
using Infrastructure.Localization;
using MemoryPack;

namespace Game.Offers;

public partial class OfferData
{
    /// Creates a deep copy, so that changes don't affect the content.
    public OfferData Copy() => MemoryPackSerializer.Deserialize<OfferData>(MemoryPackSerializer.Serialize(this))!;

    /// Updates the appearance of a running offer from its definition. Rewards and times are only changed if the definition requires it.
    public void UpdateFromConfig(OfferData config)
    {
        if (config == this) return;
        (layout, popupType, bubbleIconId) = (config.layout, config.popupType, config.bubbleIconId);
        (displayNameLocKey, descriptionLocKey, subtitleLocKey, ribbonLocKey) =
            (config.displayNameLocKey, config.descriptionLocKey, config.subtitleLocKey, config.ribbonLocKey);
        if (!config.forceOverridingOfferData) return;
        (rewards, offeringStartTime, offeringEndTime) = ([.. config.rewards ?? []], config.offeringStartTime, config.offeringEndTime);
        if (Math.Max(config.endTime, config.offeringEndTime) is > 0 and var end) endTime = end;
    }

    /// Updates the offer's texts in the current language. Texts without a localization key are kept.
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
