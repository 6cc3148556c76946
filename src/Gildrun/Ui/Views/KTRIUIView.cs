using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>Anything that the UI manager looks after.</summary>
public interface KTRIUIView : KTRIUpdatable;
