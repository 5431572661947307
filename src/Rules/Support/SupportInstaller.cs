/*
 * Registers the support services, and reads the contact address from its content table unless a
 * SupportContactConfig was bound before this installer ran.
 */
using Game.Shell;
using Infrastructure.Content;
using Infrastructure.Wiring;

namespace Game.Support;

sealed class SupportInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ISupportMailSender, SupportMailSender>();
        services.Bind<SupportFileUploader>();
        if (!services.Has<SupportContactConfig>()) services.BindMethod(_ => ContentFileReader.Table<SupportContactConfig>());
    }
}
