using Game.Shell;
using Infrastructure.Content;
using Infrastructure.Wiring;

namespace Game.Support;

sealed class SupportInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ISupportMail, SupportMail>();
        services.Bind<SupportUploads>();
        if (!services.Has<SupportDesk>()) services.BindMethod(_ => ContentFile.Table<SupportDesk>());
    }
}
