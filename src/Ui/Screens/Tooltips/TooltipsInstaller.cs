/*
 * Registers the tooltip classes in the project's container. The manager, the utilities and the
 * ability and aura providers are requested by interface, the artifact, reward and status duration
 * helpers by their own type.
 */
using Infrastructure.Wiring;

namespace Game.Screens.Tooltips;

sealed class TooltipsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<InfoTooltipUIController>();
        services.BindAll<InfoTooltipContextProvider>();
        services.Bind<IInfoTooltipManager, InfoTooltipManager>();
        services.Bind<IInfoTooltipUtils, InfoTooltipUtils>();
        services.Bind<IAbilitiesTooltipProvider, AbilitiesTooltipProvider>();
        services.Bind<IAurasTooltipProvider, AurasTooltipProvider>();
        services.Bind<ArtifactTooltips>();
        services.Bind<RewardTooltips>();
        services.Bind<StatusDurationTexts>();
    }
}
