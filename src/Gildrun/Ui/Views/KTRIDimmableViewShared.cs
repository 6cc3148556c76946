namespace Gildrun.Ui;

/// <summary>Uses the one dimmer that stacked views share, so that two of them don't darken twice.</summary>
public interface KTRIDimmableViewShared : KTRIDimmableView;
