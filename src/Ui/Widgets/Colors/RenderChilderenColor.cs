using Engine;
using Engine.Animation;
using Engine.Drawing;
using Infrastructure.Wiring;
using SkiaSharp;
using static Game.Widgets.Colors.IHeroMaterialsContainer;

namespace Game.Widgets.Colors;

/// Changes the colour and opacity of all graphics of the object and its descendants. Graphics that are added later aren't affected.
public sealed class RenderChilderenColor : Component
{
    static readonly SKColor invisible = SKColors.White.WithAlpha(0);
    [Inject] readonly IHeroMaterialsContainer? materials = null;

    Graphic[] Graphics => field ??= [.. Object.GetAll<Graphic>(includeInactive: true)];

    public void RestoreOriginalColors() => SetSpritesColor(SKColors.White, animated: false);

    /// Fades in all graphics of the object and its children. Takes one second, divided by `speed`.
    public Task FadeIn(CancellationToken cancellationToken, float speed = 1)
    {
        SetSpritesColor(Object.IsActive ? invisible : SKColors.White, animated: false);
        return Object.IsActive ? Fade(SKColors.White, speed, cancellationToken) : Task.CompletedTask;
    }

    public Task FadeOut(CancellationToken cancellationToken, float speedToFadeOut)
    {
        if (Object.IsActive) return Fade(invisible, speedToFadeOut, cancellationToken);
        SetSpritesColor(invisible, animated: false);
        return Task.CompletedTask;
    }

    public void SetSpritesColor(SKColor toColor, bool animated)
    {
        if (animated) _ = Run(token => Fade(toColor, speed: 1, token));
        else
            foreach (var graphic in Graphics) graphic.Tint = GetTargetColor(graphic, toColor);
    }

    public void ToggleGhost(bool isGhost) => SetAppearance(isGhost ? HeroMaterialTypes.Ghost : HeroMaterialTypes.Default);
    public void ToggleGrayscale(bool isGrayscale) => SetAppearance(isGrayscale ? HeroMaterialTypes.Grayscale : HeroMaterialTypes.Default);

    public void SetAppearance(HeroMaterialTypes type)
    {
        foreach (var graphic in Graphics) graphic.Material = materials?.GetMaterial(type);
    }

    /// Gradually changes the tint of all graphics of the object. If the object is deactivated meanwhile, they get the final colour immediately.
    async Task Fade(SKColor toColor, float speed, CancellationToken token)
    {
        SKColor[] start = [.. Graphics.Select(graphic => graphic.Tint)];
        await AnimationUtils.Over(1 / speed, share =>
        {
            for (var i = 0; i < start.Length; i++)
                Graphics[i].Tint = start[i].Mix(GetTargetColor(Graphics[i], toColor), Object.ActiveSelf ? share : 1);
        }, token);
    }

    static SKColor GetTargetColor(Graphic graphic, SKColor color)
        => color == SKColors.White ? graphic.Object.Get<CustomSpriteColor>()?.Color ?? color : color;
}
