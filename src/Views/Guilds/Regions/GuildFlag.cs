using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Screens.Tooltips;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Guilds.Regions;

/// The flag of a guild's country. A click shows the country's name.
public sealed class GuildFlag : Component
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly ICountryFlagsSpriteProvider flags = null!;
    StaticSprite? flag;

    public required SpriteGraphic flagImage { get; init; }
    public required Button tooltipButton { get; init; }

    public string code { get; private set; } = "";

    /// Shows the flag of a country. If there is none, the previous flag stays.
    public void LoadFlag(string code)
    {
        this.code = code.ToUpperInvariant();
        if (flags.TryGetFlagSprite(code, out var found)) flagImage.Show(flag = found);
    }

    protected override void OnEnable() => ListenWhileOn(() => tooltipButton.Clicked += HandleClick, () => tooltipButton.Clicked -= HandleClick);

    void HandleClick()
        => tooltips.ShowTooltipUsingPayload(new(Object, new() { Title = RegionsLocalizationKeys.CountryTerm(code).Translate(), TitleImage = flag }));
}

public static class GuildCountryFlagExtensions
{
    extension(ISceneElement parent)
    {
        /// Creates the flag for a guild's region. If the flag is small, its clickable area is larger.
        public GuildFlag GuildFlag(float width)
        {
            var area = parent.Child("GuildFlag").Add(new TouchArea()).Center(Math.Max(width, 44), Math.Max(width / 1.5f, 44));
            return area.Object.Add(new GuildFlag
            {
                flagImage = area.Child("Flag").Add(new SpriteGraphic()).Center(width, width / 1.5f),
                tooltipButton = area.Clickable().WithHoverTooltip(),
            });
        }
    }
}
