using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Saves time on computers without a graphics card, where the processor draws the image.</summary>
internal static partial class SoftwareCard
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int Kept = 32 << 20;

    private static readonly string[] Names = ["llvmpipe", "softpipe", "SwiftShader"];

    public static bool Is(string cardName) => Array.Exists(Names, name => cardName.Contains(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Keeps freed memory for the next frame. Without a graphics card, each frame needs the same memory, and returning it to the system
    /// each time would make drawing much slower.
    /// </summary>
    public static void KeepMemory()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetAllocation(MapThreshold, Kept);
            SetAllocation(TrimThreshold, 4 * Kept);
        }
        catch (EntryPointNotFoundException)
        {
            // Some C libraries do not have these settings. Drawing is slower then, but works.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocation(int option, int value);
}
