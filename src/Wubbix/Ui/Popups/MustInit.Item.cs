namespace Wubbix.Ui;

public sealed partial class MustInit
{
    /// <summary>A panel that is set up when its scene loads, even while it is hidden.</summary>
    public abstract class Item : Component
    {
        public virtual void Init() { }

        /// <summary>Comes when all panels have had their <see cref="Init"/>.</summary>
        public virtual void LateInit() { }
    }
}
