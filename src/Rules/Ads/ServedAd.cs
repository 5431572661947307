using Game.Ads.Service;

namespace Game.Ads;

/// The source of an advertisement, as far as the ads service reports it: the ad network, the id of the advertisement, and the platform through which the
/// advertiser has bought the space.
public readonly record struct ServedAd(string? network, string? creativeId, string? dspName)
{
    public bool IsKnown => !string.IsNullOrEmpty(network);

    public static ServedAd From(AdInfo? ad) => new(ad?.NetworkName, ad?.CreativeId, ad?.DspName);

    /// Describes the source of the advertisement for the log.
    public override string ToString() => Part(" via=", network) + Part(" dsp=", dspName) + Part(" creative=", creativeId);

    static string Part(string label, string? value) => string.IsNullOrEmpty(value) ? "" : label + value;
}
