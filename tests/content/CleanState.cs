using Game;
using Palvane.Engine;

namespace Content.Tests;

/// <summary>Each test begins and ends as if the program had just been started.</summary>
internal static class CleanState
{
    public static void Restore()
    {
        FrameworkStart.Reset();
        GameManager.liveOps = false;
    }
}
