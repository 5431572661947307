using Game.Workshops.TrainingGrounds;
using Infrastructure.Wiring;

namespace Game.Workshops;

sealed class WorkshopsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<TrainedExperience>();
        services.BindAll<TrainingGroundsManager>();
    }
}
