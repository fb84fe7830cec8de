namespace Game;

public sealed partial class OpponentController
{
    /// <summary>One move of the fighter: its animation, sound and effect.</summary>
    public sealed class AnimationInfo
    {
        public AnimationClip? animClip;
        public AudioClip? sfxClip;

        /// <summary>Effect shown at the moment of action.</summary>
        public ParticleSystem? particle;

        /// <summary>Time from the start of the clip to the moment of action, in seconds.</summary>
        public float actionDelay;
    }
}
