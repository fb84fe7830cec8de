namespace Game;

public sealed partial class OpponentController
{
    /// <summary>One move of the fighter: its animation, sound and effect.</summary>
    public sealed class AnimationInfo
    {
        public AnimationClip? animClip;
        public AudioClip? sfxClip;

        /// <summary>Effect shown when the move takes effect, for example when a strike lands.</summary>
        public ParticleSystem? particle;

        /// <summary>
        /// Time from the start of the clip until the move takes effect (until a strike lands, for example), in seconds.
        /// </summary>
        public float actionDelay;
    }
}
