
namespace Game.Ads;

/// Who has sent an advertisement, for logs and error reports. Nothing of it need be known.
public readonly record struct ServedAd(string? network, string? creativeId, string? dspName)
{
    public bool IsKnown => !string.IsNullOrEmpty(network);
}
