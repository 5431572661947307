/*
 * Sorts breadcrumbs by kind; CrashLog writes the kind's name before the message.
 */
namespace Infrastructure.Diagnostics;

public enum BreadcrumbType
{
    Navigation = 0,
    Request = 1,
    Process = 2,
    Log = 3,
    User = 4,
    State = 5,
    Error = 6,
    Manual = 7,
}
