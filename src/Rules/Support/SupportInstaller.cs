using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Support;

sealed class SupportInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ISupportMail, SupportMail>();
        services.Bind<SupportUploads>();
    }
}
