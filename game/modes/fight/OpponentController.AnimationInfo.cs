namespace Game;

public sealed partial class OpponentController
{
    /// <summary>One movement.</summary>
    public sealed class AnimationInfo
    {
        public AnimationClip? animClip;
        public AudioClip? sfxClip;

        /// <summary>Seen at the moment of action.</summary>
        public ParticleSystem? particle;

        /// <summary>Seconds from the clip's begin to the moment of action.</summary>
        public float actionDelay;
    }
}
