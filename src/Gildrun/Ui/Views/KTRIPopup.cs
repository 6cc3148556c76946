namespace Gildrun.Ui;

/// <summary>A popup. Others hold theirs back while one is there.</summary>
public interface KTRIPopup : KTRIPresentableUIView;
