using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Mixes all sounds that are playing. Sources use it on the main thread, but another thread may produce the mix.</summary>
internal static class Mixer
{
    public const int Rate = 48000;

    private static readonly Lock Gate = new();
    private static readonly List<Voice> Live = [];
    private static readonly List<Voice> Incoming = [];
    private static readonly List<Voice> Sounding = [];
    private static readonly Stack<Voice> Spare = new();
    private static readonly Limiter Limiter = new();

    public static int VoiceCount => Live.Count;

    public static Voice Start(AudioSource source, AudioClip clip, double delay)
    {
        var voice = Spare.Count > 0 ? Spare.Pop() : new Voice();
        voice.Begin(source, clip, delay);
        Live.Add(voice);
        return voice;
    }

    /// <summary>Passes the current settings of all audio sources to the mixer. Must be called once per frame.</summary>
    public static void HandOver()
    {
        for (var i = Live.Count - 1; i >= 0; i--)
        {
            var voice = Live[i];
            if (voice.Ended || !voice.Known && voice.Wanted.Stopped)
            {
                Live.RemoveAt(i);
                voice.Source?.Forget(voice);
                voice.Release();
                Spare.Push(voice);
            }
            else if (!voice.Wanted.Stopped)
            {
                voice.Source!.Tell(voice);
            }
        }
        lock (Gate)
        {
            foreach (var voice in CollectionsMarshal.AsSpan(Live))
            {
                voice.Handed = voice.Wanted;
                if (voice.Known)
                    continue;
                voice.Known = true;
                Incoming.Add(voice);
            }
        }
    }

    /// <summary>
    /// Fills the block with the next samples, left and right in turn. If nobody can hear them, the block stays silent, but the sounds still
    /// advance and end.
    /// </summary>
    public static void Render(Span<float> block, bool isHeard = true)
    {
        block.Clear();
        lock (Gate)
        {
            Sounding.AddRange(Incoming);
            Incoming.Clear();
            foreach (var voice in CollectionsMarshal.AsSpan(Sounding))
                voice.Now = voice.Handed;
        }
        for (var i = Sounding.Count - 1; i >= 0; i--)
        {
            var voice = Sounding[i];
            if (voice.Mix(block, isHeard))
                continue;
            Sounding.RemoveAt(i);
            voice.End();
        }
        if (isHeard)
            Limiter.Process(block);
    }

    public static void Reset()
    {
        Live.Clear();
        Incoming.Clear();
        Sounding.Clear();
        Spare.Clear();
        Limiter.Reset();
    }
}
