namespace Stage;

internal static class Mixer
{
    public const int Rate = 48000;
}
