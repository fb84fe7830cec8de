using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Helps when the processor draws because there is no graphics card.</summary>
internal static partial class SoftwareCard
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int Kept = 32 << 20;

    private static readonly string[] Names = ["llvmpipe", "softpipe", "SwiftShader"];

    public static bool Is(string cardName) => Array.Exists(Names, name => cardName.Contains(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Keeps freed memory in the process. Such a driver needs the same memory for every frame, and returning it each time costs a third
    /// of the drawing time.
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
            // Other C libraries do not have this setting.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocation(int option, int value);
}
